namespace Redoubt;

/// <summary>Flames that burn more or less.</summary>
public class FlameBurningParticleSystemController : ParticleSystemController
{
    private readonly Callback onZeroEmission = new();

    public float BurnIntensity { get; private set; }

    /// <summary>Called when the flames have gone out. Forgotten at the release to the pool.</summary>
    public void registerOnZeroEmissionCallback(Action handler) => onZeroEmission.add(handler);

    /// <summary>From 0 to 1.</summary>
    public virtual void setBurnIntensity(float intensity, float secondsToChange)
    {
        BurnIntensity = Math.Clamp(intensity, 0, 1);
        if (BurnIntensity == 0) onZeroEmission.invoke();
    }

    public override void onRelease()
    {
        base.onRelease();
        onZeroEmission.clear();
    }
}
