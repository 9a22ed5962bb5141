using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flames that burn more or less: at full intensity as authored.</summary>
public sealed class FlameBurningParticleSystemController : ParticleSystemController
{
    private const float ChangeTime = 1;
    private const float SmallestIntensity = 0.001f;

    private readonly Action onIntensityReachedAction;
    private Tween emissionRateTween;

    public FlameBurningParticleSystemController() => onIntensityReachedAction = onIntensityReached;

    public float BurnIntensity { get; private set; }

    /// <summary>Called when the flames have gone out. Forgotten at the release to the pool.</summary>
    public Callback OnZeroEmissionCallback { get; } = new();

    /// <summary>From 0 to 1; at once, or within a second.</summary>
    public void setBurnIntensity(float newBurnIntensity, float timeToChange)
    {
        emissionRateTween.kill();
        newBurnIntensity = newBurnIntensity < SmallestIntensity ? 0 : MathF.Min(newBurnIntensity, 1);
        if (timeToChange > 0)
        {
            emissionRateTween = Tweens
                .to(this, static flames => flames.BurnIntensity, static (flames, value) =>
                    flames.show(value), newBurnIntensity, ChangeTime)
                .onComplete(onIntensityReachedAction);
            return;
        }

        show(newBurnIntensity);
        onIntensityReached();
    }

    public override void onRelease()
    {
        base.onRelease();
        emissionRateTween.kill();
        OnZeroEmissionCallback.clear();
    }

    private void show(float intensity)
    {
        BurnIntensity = intensity;
        ConstantEmissionRateOverTimeMultiplier = intensity;
    }

    private void onIntensityReached()
    {
        if (BurnIntensity == 0) OnZeroEmissionCallback.invoke();
    }
}
