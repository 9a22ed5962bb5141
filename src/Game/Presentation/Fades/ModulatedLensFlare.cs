using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades the lens flare of its own object.</summary>
public sealed class ModulatedLensFlare : EnhancedBehaviour, IFadeable
{
    private LensFlare Flare => field ??= getRequiredComponent<LensFlare>();

    public bool IsEnabled
    {
        get => Enabled;
        set => Enabled = value;
    }

    public string getNameForLogging() => $"{Name}.{nameof(ModulatedLensFlare)}";

    public float getAlpha() => Flare.Brightness;

    public void setAlpha(float alpha) => Flare.Brightness = alpha;
}
