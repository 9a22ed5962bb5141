// Written by "./studio sounds" from the recipes in tools/Studio/Sound.
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The game's sounds. Where there are several of one kind, play any of them in turns.</summary>
public static class Sounds
{
    /// <summary>One shot of a machine gun turret.</summary>
    public static readonly AudioClip[] MachineGunShot = loadAll("machine-gun-shot", 6);

    /// <summary>One shot of a large machine gun.</summary>
    public static readonly AudioClip[] HeavyGunShot = loadAll("heavy-gun-shot", 5);

    /// <summary>A heavy gun fires.</summary>
    public static readonly AudioClip[] ArtilleryShot = loadAll("artillery-shot", 3);

    /// <summary>A shell bursts on the ground.</summary>
    public static readonly AudioClip[] ShellExplosion = loadAll("shell-explosion", 4);

    /// <summary>A plasma gun throws its bolt.</summary>
    public static readonly AudioClip[] BoltShot = loadAll("bolt-shot", 4);

    /// <summary>A bolt jumps to the next body.</summary>
    public static readonly AudioClip[] BoltJump = loadAll("bolt-jump", 4);

    /// <summary>Ball lightning gathers for a second.</summary>
    public static readonly AudioClip BallCharge = load("ball-charge");

    /// <summary>Ball lightning strikes around itself.</summary>
    public static readonly AudioClip BallCrackle = load("ball-crackle");

    /// <summary>The barrels of a gatling gun begin to turn.</summary>
    public static readonly AudioClip GatlingSpinUp = load("gatling-spin-up");

    /// <summary>The barrels of a gatling gun turn.</summary>
    public static readonly AudioClip GatlingSpin = load("gatling-spin");

    /// <summary>A gatling gun fires.</summary>
    public static readonly AudioClip GatlingFire = load("gatling-fire");

    /// <summary>The barrels of a gatling gun come to rest.</summary>
    public static readonly AudioClip GatlingSpinDown = load("gatling-spin-down");

    /// <summary>A flame thrower ignites.</summary>
    public static readonly AudioClip[] FlameStart = loadAll("flame-start", 2);

    /// <summary>A flame thrower burns.</summary>
    public static readonly AudioClip FlameJet = load("flame-jet");

    /// <summary>A flame thrower goes out.</summary>
    public static readonly AudioClip FlameEnd = load("flame-end");

    /// <summary>A flame cannon throws burning fuel.</summary>
    public static readonly AudioClip[] FlameCannonShot = loadAll("flame-cannon-shot", 2);

    /// <summary>A wall of fire stands on the road.</summary>
    public static readonly AudioClip BurningWall = load("burning-wall");

    /// <summary>Fuel splashes on the ground.</summary>
    public static readonly AudioClip[] PoolSplash = loadAll("pool-splash", 2);

    /// <summary>A pool of fuel catches fire.</summary>
    public static readonly AudioClip[] PoolIgnition = loadAll("pool-ignition", 2);

    /// <summary>A rocket leaves its rack.</summary>
    public static readonly AudioClip[] RocketLaunch = loadAll("rocket-launch", 4);

    /// <summary>A rocket flies.</summary>
    public static readonly AudioClip RocketFlight = load("rocket-flight");

    /// <summary>A shell stuns whom it doesn't kill.</summary>
    public static readonly AudioClip[] StunningShell = loadAll("stunning-shell", 2);

    /// <summary>A shock wave gathers for 1.4 seconds.</summary>
    public static readonly AudioClip ShockWaveCharge = load("shock-wave-charge");

    /// <summary>A shock wave runs over the ground.</summary>
    public static readonly AudioClip ShockWave = load("shock-wave");

    /// <summary>A tower is silenced.</summary>
    public static readonly AudioClip TowerSilenced = load("tower-silenced");

    /// <summary>A tower is destroyed.</summary>
    public static readonly AudioClip[] TowerLost = loadAll("tower-lost", 2);

    /// <summary>The command centre gives way.</summary>
    public static readonly AudioClip CommandCentreLost = load("command-centre-lost");

    /// <summary>The command centre goes up as a whole.</summary>
    public static readonly AudioClip CommandCentreBlast = load("command-centre-blast");

    /// <summary>A bullet strikes an alien's body.</summary>
    public static readonly AudioClip[] BulletHitFlesh = loadAll("bullet-hit-flesh", 4);

    /// <summary>A bullet strikes armour or a machine.</summary>
    public static readonly AudioClip[] BulletHitMetal = loadAll("bullet-hit-metal", 4);

    /// <summary>A bullet strikes dirt and stone.</summary>
    public static readonly AudioClip[] BulletHitGround = loadAll("bullet-hit-ground", 3);

    /// <summary>Jaws or claws tear at a building.</summary>
    public static readonly AudioClip[] BiteHit = loadAll("bite-hit", 4);

    /// <summary>An alien spits acid.</summary>
    public static readonly AudioClip[] AcidSpit = loadAll("acid-spit", 3);

    /// <summary>Acid splashes on its target and eats into it.</summary>
    public static readonly AudioClip[] AcidHit = loadAll("acid-hit", 3);

    /// <summary>Something heavy strikes a wall.</summary>
    public static readonly AudioClip[] WallHit = loadAll("wall-hit", 3);

    /// <summary>The command centre takes damage.</summary>
    public static readonly AudioClip[] CommandCentreHit = loadAll("command-centre-hit", 3);

    /// <summary>A big alien dies.</summary>
    public static readonly AudioClip[] AlienDeathLarge = loadAll("alien-death-large", 4);

    /// <summary>A small alien dies.</summary>
    public static readonly AudioClip[] AlienDeathSmall = loadAll("alien-death-small", 5);

    /// <summary>A flying alien calls.</summary>
    public static readonly AudioClip[] FlyerScreech = loadAll("flyer-screech", 3);

    /// <summary>The wings of a flying alien.</summary>
    public static readonly AudioClip FlyerWings = load("flyer-wings");

    /// <summary>A spawnling arrives.</summary>
    public static readonly AudioClip[] SpawnlingCall = loadAll("spawnling-call", 2);

    /// <summary>A ripper arrives.</summary>
    public static readonly AudioClip[] RipperCall = loadAll("ripper-call", 2);

    /// <summary>A spitter arrives.</summary>
    public static readonly AudioClip[] SpitterCall = loadAll("spitter-call", 2);

    /// <summary>A shrike arrives.</summary>
    public static readonly AudioClip[] ShrikeCall = loadAll("shrike-call", 2);

    /// <summary>A crusher arrives.</summary>
    public static readonly AudioClip[] CrusherCall = loadAll("crusher-call", 2);

    /// <summary>A brooder arrives.</summary>
    public static readonly AudioClip BrooderCall = load("brooder-call");

    /// <summary>A stalker arrives.</summary>
    public static readonly AudioClip StalkerCall = load("stalker-call");

    /// <summary>A husk arrives.</summary>
    public static readonly AudioClip HuskCall = load("husk-call");

    /// <summary>A brooder leaves an egg on the road.</summary>
    public static readonly AudioClip[] EggDrop = loadAll("egg-drop", 2);

    /// <summary>A spawnling breaks out of its egg.</summary>
    public static readonly AudioClip[] EggHatch = loadAll("egg-hatch", 2);

    /// <summary>A husk stands up and takes the wreck along.</summary>
    public static readonly AudioClip WreckTearing = load("wreck-tearing");

    /// <summary>A thinker silences towers.</summary>
    public static readonly AudioClip ThinkerHum = load("thinker-hum");

    /// <summary>A thinker arrives.</summary>
    public static readonly AudioClip ThinkerCall = load("thinker-call");

    /// <summary>The brain arrives.</summary>
    public static readonly AudioClip BrainCall = load("brain-call");

    /// <summary>The brain looks at a gun; the shot follows after a second.</summary>
    public static readonly AudioClip BrainCharge = load("brain-charge");

    /// <summary>A gun is gone.</summary>
    public static readonly AudioClip BrainShot = load("brain-shot");

    /// <summary>A turret unfolds and locks.</summary>
    public static readonly AudioClip[] TurretUnpack = loadAll("turret-unpack", 2);

    /// <summary>A turret folds away.</summary>
    public static readonly AudioClip[] TurretPack = loadAll("turret-pack", 2);

    /// <summary>A tower stands and switches on.</summary>
    public static readonly AudioClip TowerBuilt = load("tower-built");

    /// <summary>A tower reaches its next level.</summary>
    public static readonly AudioClip TowerUpgraded = load("tower-upgraded");

    /// <summary>A tower is taken down for its credits.</summary>
    public static readonly AudioClip TowerSold = load("tower-sold");

    /// <summary>A wall rises out of the ground.</summary>
    public static readonly AudioClip[] WallRising = loadAll("wall-rising", 2);

    /// <summary>A wall stands, and its bolts fall in.</summary>
    public static readonly AudioClip[] WallLocked = loadAll("wall-locked", 2);

    /// <summary>Something arrives out of nowhere.</summary>
    public static readonly AudioClip[] Teleport = loadAll("teleport", 2);

    /// <summary>The cargo ship comes in, brakes and hovers.</summary>
    public static readonly AudioClip ShipArriving = load("ship-arriving");

    /// <summary>The cargo ship climbs away.</summary>
    public static readonly AudioClip ShipLeaving = load("ship-leaving");

    /// <summary>A pilot answers, in no language.</summary>
    public static readonly AudioClip[] RadioAcknowledgement = loadAll("radio-acknowledgement", 4);

    /// <summary>A bomber crosses the field.</summary>
    public static readonly AudioClip BomberEngine = load("bomber-engine");

    /// <summary>A bomb on its way down.</summary>
    public static readonly AudioClip[] BombFalling = loadAll("bomb-falling", 2);

    /// <summary>The drone flies in.</summary>
    public static readonly AudioClip DroneArriving = load("drone-arriving");

    /// <summary>The drone circles.</summary>
    public static readonly AudioClip DroneFlying = load("drone-flying");

    /// <summary>The drone flies off.</summary>
    public static readonly AudioClip DroneLeaving = load("drone-leaving");

    /// <summary>The drone fires a missile.</summary>
    public static readonly AudioClip[] DroneMissile = loadAll("drone-missile", 2);

    /// <summary>A shield closes around a unit.</summary>
    public static readonly AudioClip ShieldOn = load("shield-on");

    /// <summary>A shield goes out.</summary>
    public static readonly AudioClip ShieldOff = load("shield-off");

    /// <summary>A building is mended.</summary>
    public static readonly AudioClip Repair = load("repair");

    /// <summary>The first enemy comes into sight.</summary>
    public static readonly AudioClip FirstEnemySeen = load("first-enemy-seen");

    /// <summary>Nobody is left to fight.</summary>
    public static readonly AudioClip AllClear = load("all-clear");

    /// <summary>A wall sinks into the ground.</summary>
    public static readonly AudioClip[] WallSinking = loadAll("wall-sinking", 2);

    /// <summary>A special ability is ready.</summary>
    public static readonly AudioClip AbilityCharged = load("ability-charged");

    /// <summary>A button is pressed.</summary>
    public static readonly AudioClip Click = load("click");

    /// <summary>The pointer moves onto a button.</summary>
    public static readonly AudioClip Hover = load("hover");

    /// <summary>What was asked for is not possible.</summary>
    public static readonly AudioClip Refusal = load("refusal");

    /// <summary>A message appears.</summary>
    public static readonly AudioClip Notification = load("notification");

    /// <summary>The game is halted.</summary>
    public static readonly AudioClip Pause = load("pause");

    /// <summary>The game goes on.</summary>
    public static readonly AudioClip Resume = load("resume");

    /// <summary>Credits come in.</summary>
    public static readonly AudioClip CreditsGained = load("credits-gained");

    /// <summary>A letter appears on a terminal.</summary>
    public static readonly AudioClip[] Typing = loadAll("typing", 3);

    /// <summary>A new wave of aliens is coming.</summary>
    public static readonly AudioClip WaveAlarm = load("wave-alarm");

    /// <summary>The command centre is about to fall.</summary>
    public static readonly AudioClip LowHealthAlarm = load("low-health-alarm");

    /// <summary>Something burns.</summary>
    public static readonly AudioClip Fire = load("fire");

    /// <summary>Wind over the battlefield.</summary>
    public static readonly AudioClip Wind = load("wind");

    /// <summary>In the menus.</summary>
    public static readonly AudioClip[] MenuMusic = loadAll("menu-music", 2);

    /// <summary>While a level is loaded.</summary>
    public static readonly AudioClip LoadingMusic = load("loading-music");

    /// <summary>Until the first wave comes.</summary>
    public static readonly AudioClip[] WaitingMusic = loadAll("waiting-music", 2);

    /// <summary>In battle: two dry pieces, a cold one and a restless one.</summary>
    public static readonly AudioClip[] BattleMusic = loadAll("battle-music", 4);

    /// <summary>The last waves of a mission come.</summary>
    public static readonly AudioClip LastWavesMusic = load("last-waves-music");

    /// <summary>The brain has arrived.</summary>
    public static readonly AudioClip BossMusic = load("boss-music");

    /// <summary>The battle is won.</summary>
    public static readonly AudioClip Victory = load("victory");

    /// <summary>The battle is lost.</summary>
    public static readonly AudioClip Defeat = load("defeat");

    private static AudioClip load(string name) => AudioClip.fromFile($"assets/sounds/{name}.opus");

    private static AudioClip[] loadAll(string name, int count)
    {
        var clips = new AudioClip[count];
        for (var i = 0; i < count; i++)
            clips[i] = load($"{name}-{i + 1}");
        return clips;
    }
}
