using System.Numerics;

namespace Redoubt;

/// <summary>Points in the world that a unit visits one after another.</summary>
public interface IPath
{
    IReadOnlyList<Vector3> PathPointPositions { get; }

    float TotalLength { get; }

    int Count { get; }

    /// <summary>None outside the path.</summary>
    Vector3? getPositionOfPoint(int index);

    /// <summary>From the position over the point it is heading to, up to the end.</summary>
    float getRemainingDistanceAlongPath(Vector3 currentPosition, int nextIndexOnPath);

    /// <summary>The sum of the squared legs: a cheap measure for comparisons.</summary>
    float getRemainingDistanceSqrAlongPath(Vector3 currentPosition, int nextIndexOnPath);

    /// <summary>What to apply to an enemy that arrives at the point.</summary>
    IReadOnlyList<EnemyUnitAction>? getPointArrivalActionsToApply(int indexOnPath);

    /// <summary>Set when units that head for the point jump to it.</summary>
    TeleportDesc? getTeleportToPoint(int indexOnPath);
}
