using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How a kind of turret is seen.</summary>
/// <param name="unpack">From the front, as the folded tower stands.</param>
public sealed class TowerLook(SpriteSheet turret, SpriteSheet fire, SpriteSheet unpack, SpriteSheet pack)
{
    /// <summary>Where a folded tower faces: toward the viewer.</summary>
    public const int FoldedAngle = 180;

    private readonly RotationSpriteAnimations turning = new(turret);
    private readonly RotationSpriteAnimations firing = new(fire, AnimatorStateTags.InflictingDamage);
    private readonly SpriteAnimation unfolding = new(unpack, tag: AnimatorStateTags.Activating);
    private readonly SpriteAnimation folding = new(pack, tag: AnimatorStateTags.Deactivating);

    /// <summary>Seconds that a shot is seen on the gun: as long as its pictures last, if nothing else is said.</summary>
    public float FiringTime { get => field > 0 ? field : firing.getRotationAnimation(0).Duration; init; }

    /// <summary>For the database.</summary>
    public UnitFilm createFilm(TowerValues values) => UnitFilms.fire(values, turret, fire);

    public void addTo(SceneObject tower) => addTo<TowerSpriteAnimationManager>(tower);

    /// <summary>For turrets with an animation of their own kind.</summary>
    public void addTo<T>(SceneObject tower) where T : TowerSpriteAnimationManager, new()
    {
        var body = tower.addBody<T>(unpack.First);
        body.ShadowRenderer!.getComponent<BodyShadow>()!.DeckHeight = Art.Platform.Deck.Y;
        body.TurningAnimations = turning;
        body.AttackingAnimations = firing;
        body.TowerAnimationAttackingPlaybackSpeed = firing.getRotationAnimation(0).Duration / FiringTime;
        body.ActivatingAnimation = unfolding;
        body.DeactivatingAnimation = folding;
        tower.add<TurretAudioSourceController>();
    }
}
