using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades the lens flare of its own object.</summary>
public sealed class ModulatedLensFlare : EnhancedBehaviour, IFadeable
{
    private LensFlare Flare => field ??= getRequiredComponent<LensFlare>();

    public float getAlpha() => Flare.Brightness;

    public void setAlpha(float alpha) => Flare.Brightness = alpha;
}
