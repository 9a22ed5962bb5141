/*
 * Gives the aggregator its unit components. Each property hands its own field to sibling by
 * reference, so that the method can fill or replace what the field holds between calls. A property
 * may return null, which callers have to expect.
 */
namespace Redoubt;

public sealed partial class ComponentAggregator
{
    private ComponentRef<Unit>? unit;
    private ComponentRef<AttackableTarget>? attackableTarget;
    private ComponentRef<UnitPrimaryStateManager>? unitPrimaryStateManager;
    private ComponentRef<UnitSecondaryStateManager>? unitSecondaryStateManager;
    private ComponentRef<UnitAnimationManager>? unitAnimationManager;

    public Unit? Unit => sibling(ref unit);

    public AttackableTarget? AttackableTarget => sibling(ref attackableTarget);

    public UnitPrimaryStateManager? UnitPrimaryStateManager => sibling(ref unitPrimaryStateManager);

    public UnitSecondaryStateManager? UnitSecondaryStateManager => sibling(ref unitSecondaryStateManager);

    public UnitAnimationManager? UnitAnimationManager => sibling(ref unitAnimationManager);
}
