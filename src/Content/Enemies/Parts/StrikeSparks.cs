using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sparks where claws meet metal, in the middle of each strike.</summary>
internal sealed class StrikeSparks : CompRefEnhancedBehaviour
{
    private float due = float.PositiveInfinity;

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Mouth { get; set; }

    /// <summary>Seconds from the start of the strike.</summary>
    public float BlowAt { get; set; }

    protected override void onCreated()
    {
        base.onCreated();
        UnitAnimationManager!.getAnimationStateStartCallback(AnimatorStateTags.Attacking).add(
            () => due = TimeManager.TimeSinceLevelLoaded + BlowAt);
    }

    protected override void onFrame()
    {
        if (TimeManager.TimeSinceLevelLoaded < due) return;
        due = float.PositiveInfinity;
        if (Unit is not { IsVisible: true } unit || UnitAnimationManager is not { InflictingDamage: true }) return;
        var place = BattleGround.offset(Mouth + new Vector3(0, 0, 0.2f), unit.SnappedAngleAroundYAxis);
        ResourceManager.Instance.loadInstance(BattleEffects.BulletHitsMetal, unit.Position + place - Vector3.UnitZ * 0.5f)
            .getComponent<ParticleEffect>()!.apply(null);
    }
}
