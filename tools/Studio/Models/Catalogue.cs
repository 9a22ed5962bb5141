using Redoubt.Content.Grounds;
using Redoubt.Studio.Grounds;
using Redoubt.Studio.Packing;

namespace Redoubt.Studio.Models;

/// <summary>Everything that is baked.</summary>
public static class Catalogue
{
    public static ArtSet[] All =>
    [
        Effects.EffectsSet.set(),
        MachineGun.first(),
        Ripper.set(),
        .. GroundPlans.All.Select(GroundSet.of),
    ];
}
