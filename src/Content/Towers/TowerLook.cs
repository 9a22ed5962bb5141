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

    /// <summary>Seconds that a shot is seen on the gun.</summary>
    public float FiringTime => firing.getRotationAnimation(0).Duration;

    public void addTo(SceneObject tower) => addTo<TowerSpriteAnimationManager>(tower);

    /// <summary>For turrets with an animation of their own kind.</summary>
    public void addTo<T>(SceneObject tower) where T : TowerSpriteAnimationManager, new()
    {
        var body = tower.addBody<T>(unpack.First);
        body.TurningAnimations = turning;
        body.AttackingAnimations = firing;
        body.ActivatingAnimation = unfolding;
        body.DeactivatingAnimation = folding;
        tower.add<TurretAudioSourceController>();
    }
}
