namespace Redoubt;

/// <summary>Marks a target that stands in the way of units and shots.</summary>
public class AttackableUnitBlockingObstacle : EnhancedBehaviour
{
    public AttackableTarget? AttackableTarget { get; private set; }

    protected override void onCreated()
    {
        base.onCreated();
        AttackableTarget = getComponentInSelfOrFirstParent<AttackableTarget>();
    }
}
