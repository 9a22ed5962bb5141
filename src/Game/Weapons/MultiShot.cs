using Redoubt.Engine;

namespace Redoubt;

/// <summary>A salvo from several barrels, one after another.</summary>
/// <param name="TimeBetweenShots">Seconds.</param>
/// <param name="BarrelEndTransforms">One for each shot.</param>
public sealed record MultiShot(float TimeBetweenShots, IReadOnlyList<Transform> BarrelEndTransforms)
{
    /// <summary>Each shot aims so many seconds further ahead than the one before.</summary>
    public float FireAheadTimePerShot { get; set; }

    public int NumberOfShots => BarrelEndTransforms.Count;
}
