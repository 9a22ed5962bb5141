using System.Numerics;

namespace Redoubt;

/// <summary>Straight over the battlefield. Each run has its own, as another bomber may follow before the first one is gone.</summary>
public sealed class BomberPath(Vector3 entry, Vector3 target, Vector3 exit) : PointPath([entry, target, exit])
{
    /// <summary>Where bombs are to land, in the order in which the bomber passes them.</summary>
    public IReadOnlyList<Vector3> BombPoints { get; } = [target];
}
