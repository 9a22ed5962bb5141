// Written by "./studio sounds" from the recipes in tools/Studio/Sound.
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The game's sounds. Where there are several of one kind, play any of them in turns.</summary>
public static class Sounds
{
    /// <summary>One shot of a machine gun turret.</summary>
    public static readonly AudioClip[] MachineGunShot = loadAll("machine-gun-shot", 6);

    /// <summary>A heavy gun fires.</summary>
    public static readonly AudioClip[] ArtilleryShot = loadAll("artillery-shot", 3);

    /// <summary>A shell bursts on the ground.</summary>
    public static readonly AudioClip[] ShellExplosion = loadAll("shell-explosion", 4);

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
    public static readonly AudioClip[] AlienDeathSmall = loadAll("alien-death-small", 4);

    /// <summary>A flying alien calls.</summary>
    public static readonly AudioClip[] FlyerScreech = loadAll("flyer-screech", 3);

    /// <summary>The wings of a flying alien.</summary>
    public static readonly AudioClip FlyerWings = load("flyer-wings");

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

    /// <summary>Something arrives out of nowhere.</summary>
    public static readonly AudioClip[] Teleport = loadAll("teleport", 2);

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

    /// <summary>Before the battle: a lonely outpost keeps watch.</summary>
    public static readonly AudioClip CalmMusic = load("calm-music");

    /// <summary>The battle itself.</summary>
    public static readonly AudioClip BattleMusic = load("battle-music");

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
