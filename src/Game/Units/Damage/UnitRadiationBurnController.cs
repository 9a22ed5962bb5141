/*
 * Supplies the glow for the burn that the base class reckons. The base asks for a glow when a
 * volume is entered and none is held, then reports the remaining fraction each frame while
 * enabled. At 0 the glow is given up and released after a delay.
 */
namespace Redoubt;

/// <summary>Shows a burn by a glow that stays the same until the burn has ended.</summary>
public sealed class UnitRadiationBurnController : UnitParticleBurnController<RadiationBurningParticleSystemController>
{
    public Optional<float> particleStartSizeOverride;
    public Optional<float> constantEmissionRateOverride;

    private SpriteGeometryHelper? spriteGeometryClipper;

    protected override void onCreated()
    {
        base.onCreated();
        spriteGeometryClipper = getComponent<SpriteGeometryHelper>();
    }

    protected override void createBurnEffectVisualisation()
    {
        var instance = ResourceManager.Instance.loadInstance(unitBurnEffectTemplate!.Template!, Transform);
        // Without the component no glow is held, so the next volume entered tries again.
        if (instance.getRequiredComponent<RadiationBurningParticleSystemController>() is not { } glow) return;
        if (particleStartSizeOverride.HasValue) glow.StartSize = particleStartSizeOverride.Value;
        if (constantEmissionRateOverride.HasValue) glow.ConstantEmissionRateOverTime = constantEmissionRateOverride.Value;
        if (spriteGeometryClipper is not null) glow.emitFromVertexPositions(spriteGeometryClipper);
        BurningParticleSystemController = glow;
    }

    protected override void updateBurnEffect(float fractionOfFullBurnEffect)
    {
        // The fraction never dims the glow: 0.2 looks the same as 1, and only 0 goes on.
        if (fractionOfFullBurnEffect > 0 || BurningParticleSystemController is not { } glow) return;

        // The last particles stay where they are.
        BurningParticleSystemController = null;
        // As the reference is already cleared, a new burn gets its own glow, and onRelease does
        // not release this one a second time.
        glow.stop();
        glow.SceneObject.setParent(null);
        ResourceManager.Instance.release(glow.SceneObject, SecondsForLastParticles);
    }
}
