using System.Numerics;

namespace Redoubt;

/// <summary>Shows a burn by flames that are as big as the burn.</summary>
public sealed class UnitFlameBurnController : UnitParticleBurnController<FlameBurningParticleSystemController>
{
    private readonly Action onZeroIntensityAction;
    private readonly List<MaintainOffsetsRelativeToParentUnit> offsetKeepers = [];

    /// <summary>From the unit to the flames, turned with the unit.</summary>
    public Vector3 localBurnEffectOffset;

    /// <summary>Towards the viewer, so that the flames are drawn in front of the unit.</summary>
    public Vector3 worldBurnEffectOffset = new(0, 0, -0.5f);

    public Vector3 burnEffectLocalScale = Vector3.One;

    /// <summary>For each volume that the target is in.</summary>
    public float singleBurnIntensity = 0.3f;

    public UnitFlameBurnController() => onZeroIntensityAction = onBurnEffectZeroIntensityReached;

    public override void forceStop() => BurningParticleSystemController?.setBurnIntensity(0, 0);

    protected override void createBurnEffectVisualisation()
    {
        var rotation = (Unit?.SnappedRotation ?? Quaternion.Identity) * SceneManager.Instance.BaseRotation;
        var position = Position + Vector3.Transform(localBurnEffectOffset, rotation);
        var instance = ResourceManager.Instance.loadInstance(unitBurnEffectTemplate!.Template!, position, Transform);
        if (instance.getRequiredComponent<FlameBurningParticleSystemController>() is not { } flames) return;
        instance.getComponentsInChildren(offsetKeepers, includeInactive: true);
        foreach (var keeper in offsetKeepers) keeper.onParented(Transform, localBurnEffectOffset, worldBurnEffectOffset);
        offsetKeepers.Clear();
        flames.setBurnIntensity(0, 0);
        flames.LocalScale = burnEffectLocalScale;
        flames.OnZeroEmissionCallback.add(onZeroIntensityAction);
        flames.play();
        BurningParticleSystemController = flames;
    }

    protected override void updateBurnEffect(float fractionOfFullBurnEffect) => BurningParticleSystemController?.setBurnIntensity(
        singleBurnIntensity * Math.Max(NumberOfAttackers, 1) * fractionOfFullBurnEffect, 0);

    private void onBurnEffectZeroIntensityReached()
    {
        if (BurningParticleSystemController is not { } flames) return;
        BurningParticleSystemController = null;
        flames.stop();
        // The unit may leave before the last particles, and must not take them along.
        flames.SceneObject.setParent(null);
        ResourceManager.Instance.release(flames.SceneObject, SecondsForLastParticles);
    }
}
