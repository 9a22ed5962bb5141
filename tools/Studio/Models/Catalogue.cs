using Redoubt.Content;
using Redoubt.Studio.Effects;
using Redoubt.Studio.Grounds;
using Redoubt.Studio.Packing;

namespace Redoubt.Studio.Models;

/// <summary>Everything that is baked.</summary>
public static class Catalogue
{
    public static ArtSet[] All =>
    [
        EffectsSet.set(),
        MachineGun.set(1),
        MachineGun.set(2),
        MachineGun.set(3),
        Artillery.set(),
        Platform.set(),
        CommandCentre.set(),
        Capsule.set(),
        CargoShip.set(),
        Ripper.set(),
        Spitter.set(),
        Flyer.set(),
        Spawnling.set(),
        Crusher.set(),
        Brooder.set(),
        Stalker.set(),
        Husk.set(),
        Thinker.set(),
        Brain.set(),
        Wall.set(),
        Props.set(),
        ShotSet.set(),
        ShotSet.lightning(),
        ShotSet.plasmaBall(),
        .. Levels.All.Select(GroundSet.of),
    ];
}
