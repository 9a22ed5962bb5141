using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How a kind of turret is seen.</summary>
public sealed class TowerLook(SpriteSheet turret, SpriteSheet fire, SpriteSheet unpack, SpriteSheet pack)
{
    private readonly RotationSpriteAnimations turning = new(turret);
    private readonly RotationSpriteAnimations firing = new(fire, fire.Loops ? 0 : AnimatorStateTags.InflictingDamage);
    private readonly SpriteAnimation unpacking = new(unpack);
    private readonly SpriteAnimation packing = new(pack);

    public void addTo(SceneObject tower) => addTo<TowerSpriteAnimationManager>(tower);

    /// <summary>For turrets with an animation of their own kind.</summary>
    public void addTo<T>(SceneObject tower) where T : TowerSpriteAnimationManager, new()
    {
        var body = tower.addBody<T>(turret.First);
        body.TurningAnimations = turning;
        body.AttackingAnimations = firing;
        body.UnpackingAnimation = unpacking;
        body.PackingAnimation = packing;
        tower.add<TurretAudioSourceController>();
    }
}
