/*
 * Gathers the art sets to be baked into one array. The list names the sets of guns, buildings,
 * creatures and props one by one, then the spread at its end adds one ground set for each entry of
 * Levels.All, so a new level needs no line here.
 */
using Redoubt.Content;
using Redoubt.Studio.Effects;
using Redoubt.Studio.Grounds;
using Redoubt.Studio.Packing;

namespace Redoubt.Studio.Models;

/// <summary>Everything that is baked.</summary>
public static class Catalogue
{
    /// <summary>
    /// Evaluated anew on each read, so a caller that needs the list twice should keep the array.
    /// Sets with a number are listed once per level, from 1 to 3.
    /// </summary>
    public static ArtSet[] All =>
    [
        EffectsSet.set(),
        MachineGun.set(1),
        MachineGun.set(2),
        MachineGun.set(3),
        MachineGun.roofGun(),
        RocketGun.set(),
        GatlingGun.set(),
        FlameThrower.set(1),
        FlameThrower.set(2),
        FlameThrower.set(3),
        FlameCannon.set(),
        NapalmThrower.set(),
        PlasmaGun.set(1),
        PlasmaGun.set(2),
        PlasmaGun.set(3),
        ArcTower.set(),
        StormTower.set(),
        Artillery.set(1),
        Artillery.set(2),
        Artillery.set(3),
        TwinMortar.set(),
        PulseMortar.set(),
        Platform.set(),
        CommandCentre.set(),
        Capsule.set(),
        CargoShip.set(),
        AirDrone.set(),
        Bomber.set(),
        Munitions.set(),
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
        .. Levels.All.Select(GroundSet.of),
    ];
}
