/*
 * Forwards each unit-related lookup to UnitComponentAggregator, so that behaviours share its
 * references instead of searching for themselves; a result may be null, so callers have to check
 * it.
 */
namespace Redoubt;

public abstract partial class CompRefEnhancedBehaviour
{
    public virtual Unit? Unit => UnitComponentAggregator.Unit;

    public AttackableTarget? AttackableTarget => UnitComponentAggregator.AttackableTarget;

    public UnitPrimaryStateManager? UnitPrimaryStateManager => UnitComponentAggregator.UnitPrimaryStateManager;

    public UnitSecondaryStateManager? UnitSecondaryStateManager => UnitComponentAggregator.UnitSecondaryStateManager;

    public UnitAnimationManager? UnitAnimationManager => UnitComponentAggregator.UnitAnimationManager;
}
