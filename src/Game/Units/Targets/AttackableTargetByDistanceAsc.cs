/*
 * Orders targets by squared distance, which ranks them as true distance would; ComparisonPosition
 * must stay unchanged during a sort.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>The nearest target first.</summary>
public sealed class AttackableTargetByDistanceAsc : IComparer<AttackableTarget>
{
    public Vector3 ComparisonPosition { get; set; }

    public int Compare(AttackableTarget? x, AttackableTarget? y) =>
        Vector3.DistanceSquared(x!.CachedPosition, ComparisonPosition)
            .CompareTo(Vector3.DistanceSquared(y!.CachedPosition, ComparisonPosition));
}
