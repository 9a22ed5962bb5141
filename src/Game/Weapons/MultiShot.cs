using Redoubt.Engine;

namespace Redoubt;

/// <summary>A salvo from several barrels, one after another.</summary>
/// <param name="TimeBetweenShots">Seconds.</param>
/// <param name="BarrelEndTransforms">One for each shot.</param>
public sealed record MultiShot(float TimeBetweenShots, IReadOnlyList<Transform> BarrelEndTransforms)
{
    public int NumberOfShots => BarrelEndTransforms.Count;
}
