using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class Weapon
{
    /// <summary>The kinds of targets that stand in the way of shots at others. Without any, not even walls do.</summary>
    public SecondaryLayer blockingObstructionSecondaryLayerMask = SecondaryLayer.All;

    // The nearest ones are enough; who hides behind four that don't block is lucky.
    private static readonly RayHit[] raycastHitResultsTemp = new RayHit[4];

    public bool CanBeBlockedByObstructions => blockingObstructionSecondaryLayerMask != SecondaryLayer.None;

    public virtual bool IsLineOfSightRequiredToHitTarget => CanBeBlockedByObstructions;

    public bool isBlockedBy(AttackableUnitBlockingObstacle obstacle) =>
        obstacle.AttackableTarget is { } target
        && (target.SecondaryLayerAsInt & (int)blockingObstructionSecondaryLayerMask) != 0;

    /// <summary>Whether the way to the target is free; a target doesn't hide behind itself.</summary>
    public virtual bool canTargetBeHit(AttackableTarget target) => !isObstructed(target.AttackPosition, target);

    public virtual bool canTargetPositionBeHit(Vector3 position, float rangeBoostFraction) =>
        isPositionInAttackRange(position, rangeBoostFraction) && !isLineOfSightToPositionObstructed(position);

    public bool isLineOfSightToPositionObstructed(Vector3 position) => isObstructed(position, null);

    /// <summary>Measured from the unit, not from the weapon.</summary>
    protected bool isPositionInAttackRange(Vector3 position, float multiplier)
    {
        var range = Range * multiplier;
        var distance = Vector3.Distance(FiringUnit!.Position, position);
        return distance >= range.Min && distance <= range.Max;
    }

    private bool isObstructed(Vector3 position, AttackableTarget? target)
    {
        if (!CanBeBlockedByObstructions) return false;
        var from = Position;
        var count = Physics.rayCastAll(
            from, position - from, Vector3.Distance(from, position), Layers.mask(GlobalLayers.obstruction), raycastHitResultsTemp);
        var hits = raycastHitResultsTemp.AsSpan(0, count);
        var isBlocked = isBlockedByAny(hits, target);
        // Else they would keep a battlefield in memory that was left long ago.
        hits.Clear();
        return isBlocked;
    }

    private bool isBlockedByAny(ReadOnlySpan<RayHit> hits, AttackableTarget? target)
    {
        foreach (var hit in hits)
        {
            if (hit.SceneObject.getComponent<AttackableUnitBlockingObstacle>() is not { } obstacle) return true;
            if (target is not null && obstacle.AttackableTarget == target) return false;
            if (isBlockedBy(obstacle)) return true;
        }

        return false;
    }
}
