namespace Redoubt.Content.Grounds;

/// <summary>What may lie on a battlefield without being part of the battle.</summary>
public enum PropKind
{
    Crates, Barrels, Lamp, Sandbags, Barrier, Wreck, Antenna, Cables, LandingPad, Bones, Ribs, Skull, Growth, Eggs, Container, Pump, Cart,
    Crystals, Spire, Pipeline, PitFrame, Burrow, Campfire,

    // Stores: what each planet's people live on. They are always painted, so none has a picture of its own.
    Freight, SaltSacks, Floats, SluiceParts, SealedCases, FuelSledge, Tyres, FruitBoxes, OreTubs, CableDrums, FireBricks,
}
