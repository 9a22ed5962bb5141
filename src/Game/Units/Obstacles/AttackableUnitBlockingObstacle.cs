using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Marks a target that stands in the way of units and shots, and gives attackers the collider to aim at.</summary>
public class AttackableUnitBlockingObstacle : EnhancedBehaviour
{
    /// <summary>A road that comes this near to the middle of an obstacle leads through it.</summary>
    public const float Surroundings = 1.4f;

    private readonly Dictionary<IPath, float?> waysLeft = [];
    private readonly Action onUnitSelectedByPlayerAction;
    private readonly Action onUnitDeSelectedByPlayerAction;
    private readonly Action<AttackableTarget> onDeadAction;
    private AttackableUnitBlockingObstacle? childObstructionAttackableUnitBlockingObstacle;
    private Collider? attackableObstructionCollider;
    private bool isSelectedByPlayer;
    private int initialLayer;

    public AttackableUnitBlockingObstacle()
    {
        onUnitSelectedByPlayerAction = () => isSelectedByPlayer = true;
        onUnitDeSelectedByPlayerAction = () => isSelectedByPlayer = false;
        onDeadAction = onDead;
    }

    public AttackableTarget? AttackableTarget { get; private set; }

    public Unit? Unit { get; private set; }

    /// <summary>That of the innermost obstacle.</summary>
    public Collider? AttackableObstructionCollider =>
        childObstructionAttackableUnitBlockingObstacle is { } child
            ? child.AttackableObstructionCollider
            : attackableObstructionCollider;

    /// <summary>Whether and where the obstacle stops the unit; none when it has no say in that.</summary>
    public virtual BlockingObstructionProximityResult? getObstructionProximityResult(
        DynamicOffensiveUnit approachingUnit, UnitPathDesc approachingUnitPathDesc) => null;

    /// <summary>How much of a road is left at the obstacle; none if it doesn't lead there. Found once, as neither of them moves.</summary>
    public float? getWayLeft(IPath road)
    {
        if (waysLeft.TryGetValue(road, out var known)) return known;
        var point = road.findNearestPoint(Position);
        var place = road.PathPointPositions[point];
        return waysLeft[road] = Vector3.Distance(place, Position) < Surroundings ? road.getRemainingDistanceAlongPath(place, point) : null;
    }

    public override void onRelease()
    {
        base.onRelease();
        isSelectedByPlayer = false;
        AttackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(onDeadAction);
        Unit?.OnSelectedCallback.remove(onUnitSelectedByPlayerAction);
        Unit?.OnDeselectedCallback.remove(onUnitDeSelectedByPlayerAction);
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        SceneObject.Layer = initialLayer;
        // Not when it is released: somebody may still ask about it in the pool.
        waysLeft.Clear();

        // The target refuses handlers until it is back in play, and its own turn may come after this one.
        AttackableTarget?.forceCanBeAttacked();
        follow();
    }

    protected override void onCreated()
    {
        base.onCreated();
        AttackableTarget = getComponentInSelfOrFirstParent<AttackableTarget>();
        Unit = getComponentInSelfOrFirstParent<Unit>();
        attackableObstructionCollider = getComponent<Collider>();
        initialLayer = SceneObject.Layer;
        foreach (var child in SceneObject.Children)
        {
            childObstructionAttackableUnitBlockingObstacle ??=
                child.getComponentInChildren<AttackableUnitBlockingObstacle>(includeInactive: true);
        }

        // The bar of a wall that the player looks at stays up.
        AttackableTarget?.Attackers.CanHideHealthBar += () => !isSelectedByPlayer;
        follow();
    }

    /// <summary>A dead obstacle is in nobody's way.</summary>
    private void onDead(AttackableTarget target) => SceneObject.Layer = GlobalLayers.noCollision;

    private void follow()
    {
        AttackableTarget?.registerOnTargetCanNoLongerBeAttackedCallback(onDeadAction);
        Unit?.OnSelectedCallback.add(onUnitSelectedByPlayerAction);
        Unit?.OnDeselectedCallback.add(onUnitDeSelectedByPlayerAction);
    }
}
