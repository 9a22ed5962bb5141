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

    /// <summary>The nearest one to the place.</summary>
    /// <param name="first">Those before it don't count.</param>
    int findNearestPoint(Vector3 place, int first = 0)
    {
        var nearest = Math.Min(first, Count - 1);
        for (var i = nearest + 1; i < Count; i++)
            if (Vector3.DistanceSquared(PathPointPositions[i], place) < Vector3.DistanceSquared(PathPointPositions[nearest], place)) nearest = i;
        return nearest;
    }

    /// <summary>From the position over the point it is heading to, up to the end.</summary>
    float getRemainingDistanceAlongPath(Vector3 currentPosition, int nextIndexOnPath);

    /// <summary>The sum of the squared legs: a cheap measure for comparisons.</summary>
    float getRemainingDistanceSqrAlongPath(Vector3 currentPosition, int nextIndexOnPath);

    /// <summary>What to apply to an enemy that arrives at the point.</summary>
    IReadOnlyList<EnemyUnitAction>? getPointArrivalActionsToApply(int indexOnPath);

    /// <summary>Set when units that head for the point jump to it.</summary>
    TeleportDesc? getTeleportToPoint(int indexOnPath);
}
