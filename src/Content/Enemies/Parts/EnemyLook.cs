using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How a kind of enemy is seen and heard.</summary>
public sealed class EnemyLook(SpriteSheet walk, SpriteSheet attack, SpriteSheet death)
{
    /// <summary>Crowds die at once: few of them are heard.</summary>
    private static readonly GlobalAudioPlaybackRules deathRules = new(AudioClass.EnemyDeath)
    {
        MaxNumberStartPerFrame = 1,
        SuppressPlaybackBeforeSeconds = 0.08f,
    };

    /// <summary>A group that files in announces itself once.</summary>
    private static readonly GlobalAudioPlaybackRules arrivalRules = new(AudioClass.TeleportArrival) { SuppressPlaybackBeforeSeconds = 4 };

    private readonly RotationSpriteAnimations moving = new(walk);
    private readonly RotationSpriteAnimations standing = new(walk, frames: 1);
    private readonly RotationSpriteAnimations hovering = new(walk);
    private readonly RotationSpriteAnimations dying = new(death, AnimatorStateTags.Dying);
    private RotationSpriteAnimations? attacking;

    private RotationSpriteAnimations? laying;
    private RotationSpriteAnimations? inEgg;
    private RotationSpriteAnimations? hatching;
    private RotationSpriteAnimations? rising;

    /// <summary>Without the growth of elites.</summary>
    private readonly float top = meanTop(walk);

    public required AudioClipList ArrivalCall { get; init; }

    public required AudioClipList DeathCries { get; init; }

    /// <summary>World units a second that the feet go.</summary>
    public float? WalkingSpeed { get; init; }

    /// <summary>Units from the ground to the body. Its object flies as high, its shadow stays below.</summary>
    public float Altitude { get; init; }

    /// <summary>Whether it wears an <see cref="EliteSkin"/>.</summary>
    public bool IsElite { get; init; }

    /// <summary>The last picture of the attack, which stays until the end; usually all are shown.</summary>
    public int? AttackFrames { get; init; }

    /// <summary>Only for those who lay eggs.</summary>
    public SpriteSheet? Lay { get; init; }

    /// <summary>Only for those who can hatch: their egg, whole and breaking.</summary>
    public (SpriteSheet Whole, SpriteSheet Breaking)? Egg { get; init; }

    /// <summary>Only for those who can lie there as a part of the scenery.</summary>
    public SpriteSheet? Rise { get; init; }

    /// <summary>Units on the screen from its place to the top of its body, whose height changes a little as it turns.</summary>
    public float Top => top * (IsElite ? EliteSkin.Size : 1);

    /// <summary>Where shots hit it, as far above its place.</summary>
    public float Middle => top * 0.4f;

    /// <summary>For the database.</summary>
    public UnitFilm Film => field ??= UnitFilms.walk(walk, attack, Altitude, IsElite ? EliteSkin.Shell : null);

    public void addTo(SceneObject enemy) => addTo<EnemySpriteAnimationManager>(enemy);

    /// <param name="secondsPerAttack">At the end of each attack the enemy stands still until then.</param>
    public T addTo<T>(SceneObject enemy, float secondsPerAttack = 0) where T : EnemySpriteAnimationManager, new()
    {
        var body = enemy.addBody<T>(walk.First);
        var size = IsElite ? EliteSkin.Size : 1;
        body.ShadowRenderer!.Transform.LocalPosition = BattleGround.at(default, -Altitude / size);
        if (IsElite) EliteSkin.addTo(enemy, body.SpriteRenderer!);
        body.MovingAnimations = moving;
        body.DrawnSpeed = WalkingSpeed;
        body.IdleAnimations = Altitude > 0 ? hovering : standing;
        body.AttackingAnimations = attacking ??= new(attack, AnimatorStateTags.Attacking, AttackFrames ?? Math.Max(attack.Frames, getAttackFrame(secondsPerAttack)));
        body.DyingAnimations = dying;
        enemy.add<EnemyAudioSourceController>();
        return body;
    }

    public void addLayingTo(SceneObject enemy, float secondsPerAttack) =>
        addTo<HellishSpawnSpriteAnimationManager>(enemy, secondsPerAttack).EggsLaidAnimations = laying ??= new(Lay!, AnimatorStateTags.Complete);

    public void addHatchingTo(SceneObject enemy, float secondsPerAttack)
    {
        var body = addTo<SpawnlingSpriteAnimationManager>(enemy, secondsPerAttack);
        body.EggsLaidAnimations = inEgg ??= new(Egg!.Value.Whole);
        body.HatchingAnimations = hatching ??= new(Egg!.Value.Breaking, AnimatorStateTags.Activating);
        body.eggLaidAudio = new() { audioClipList = Sounds.EggDrop, audioPlayBackChannel = AudioChannel.Enemy };
        body.hatchingAudio = new() { audioClipList = Sounds.EggHatch, audioPlayBackChannel = AudioChannel.Enemy };
    }

    public void addRisingTo(SceneObject enemy, float secondsPerAttack) =>
        addTo<InfestedStructureSpriteAnimationManager>(enemy, secondsPerAttack).StandingUpAnimations = rising ??= new(Rise!, AnimatorStateTags.Complete);

    /// <summary>The frame of the attack's animation after so many seconds.</summary>
    public int getAttackFrame(float seconds) => (int)MathF.Round(seconds * attack.FramesPerSecond);

    /// <summary>The same in all directions in which the attack is drawn.</summary>
    public int[] getAttackFrames(float seconds) => [.. Enumerable.Repeat(getAttackFrame(seconds), attack.Facings)];

    public MissionModeDependentAudio createArrivalAudio(AudioClipList? call = null) => new(new()
    {
        audioClipList = call ?? ArrivalCall,
        audioPlayBackChannel = AudioChannel.Enemy,
        globalAudioPlaybackRules = arrivalRules,
    });

    /// <summary>Its answer to the first shot, and no more for a while.</summary>
    public Audio createDefiance() => new()
    {
        audioClipList = ArrivalCall,
        audioPlayBackChannel = AudioChannel.Enemy,
        suppressLocalPlaybackBeforeSeconds = 15,
    };

    /// <summary>For the target's death; every enemy has its own.</summary>
    public Audio createDeathAudio() => new()
    {
        audioClipList = DeathCries,
        audioPlayBackChannel = AudioChannel.Enemy,
        globalAudioPlaybackRules = deathRules,
    };

    private static float meanTop(SpriteSheet walk)
    {
        var sum = 0f;
        for (var facing = 0; facing < walk.Facings; facing++) sum += walk[facing, 0].BoundsMax.Y;
        return sum / walk.Facings;
    }
}
