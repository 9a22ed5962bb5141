/*
 * Listens to two managers found above it: the state manager tells which set of animations to show,
 * the main sprite's manager tells the angle. The mappings are copied into a dictionary on
 * creation, so they have to be filled in before that. On first activation it fetches the present
 * angle and state, and afterwards it lives on the callbacks, which are held only while it is
 * enabled.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>A second sprite of a unit: it shows what belongs to the unit's present state, and turns with the unit's main sprite.</summary>
public class UnitStateLinkedSpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    /// <summary>A state without an entry leaves on show what there is.</summary>
    public StateTypeToRotationAnimationMapping[] stateTypeToRotationAnimationMappings = [];

    private readonly Dictionary<Type, RotationSpriteAnimations> runTimeStateTypeToRotationAnimationMapping = [];
    private readonly Action<State> onStateChangeAction;
    private readonly Action<float> onDirectionChangeAction;
    private UnitPrimaryStateManager? unitPrimaryStateManager;
    private UnitSingleSpriteAnimationManager? unitPrimarySpriteAnimationManager;
    private Type? currentStateType;
    private bool callbacksRegistered;

    public UnitStateLinkedSpriteAnimationManager() =>
        (onStateChangeAction, onDirectionChangeAction) = (onStateChange, onDirectionChange);

    protected override void onCreated()
    {
        base.onCreated();
        // Add throws if two mappings name the same state type.
        foreach (var mapping in stateTypeToRotationAnimationMappings)
            runTimeStateTypeToRotationAnimationMapping.Add(mapping.State, mapping.RotationSpriteAnimations);
        unitPrimaryStateManager = getComponentInFirstParent<UnitPrimaryStateManager>(noParentIsError: false);
        if (unitPrimaryStateManager is null) logError("Could not find parent UnitPrimaryStateManager");
        unitPrimarySpriteAnimationManager = getComponentInFirstParent<UnitSingleSpriteAnimationManager>(noParentIsError: false);
        if (unitPrimarySpriteAnimationManager is null) logError("Could not find parent UnitSingleSpriteAnimationManager");
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Both onEnabled and this method register; callbacksRegistered keeps the listeners from
        // being added twice.
        registerCallbacks();
        // The listeners tell only of later changes, so the present values are read here, the angle
        // first so that it is in place when the state's animation starts.
        if (unitPrimarySpriteAnimationManager is { } main) AngleAroundLocalYAxis = main.AngleAroundLocalYAxis;
        if (unitPrimaryStateManager?.CurrentState is { } state) onStateChange(state);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        registerCallbacks();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        deregisterCallbacks();
    }

    /// <summary>
    /// The lookup is by exact type: a state derived from a mapped type finds nothing.
    /// </summary>
    protected virtual RotationSpriteAnimations? findAnimations(Type stateType) =>
        runTimeStateTypeToRotationAnimationMapping.GetValueOrDefault(stateType);

    /// <summary>
    /// A set that is already current is left running, so two states that share one set pass into
    /// each other without a restart.
    /// </summary>
    protected void showCurrentState()
    {
        if (currentStateType is { } type && findAnimations(type) is { } animations && animations != CurrentRotationSpriteAnimations)
            playRotationAnimations(animations);
    }

    private void registerCallbacks()
    {
        // Either manager missing means that neither is listened to.
        if (callbacksRegistered || unitPrimaryStateManager is null || unitPrimarySpriteAnimationManager is null) return;
        callbacksRegistered = true;
        // With an empty table later state changes are not heard, and the sprite follows only the
        // direction.
        if (runTimeStateTypeToRotationAnimationMapping.Count > 0) unitPrimaryStateManager.OnStateChangeListener.add(onStateChangeAction);
        unitPrimarySpriteAnimationManager.OnAnimationRotationChangeCallback.add(onDirectionChangeAction);
    }

    private void deregisterCallbacks()
    {
        if (!callbacksRegistered) return;
        callbacksRegistered = false;
        unitPrimaryStateManager?.OnStateChangeListener.remove(onStateChangeAction);
        unitPrimarySpriteAnimationManager?.OnAnimationRotationChangeCallback.remove(onDirectionChangeAction);
    }

    private void onStateChange(State state)
    {
        var type = state.GetType();
        // Compares types, not instances: a new state object of the same type changes nothing.
        if (type == currentStateType) return;
        currentStateType = type;
        showCurrentState();
    }

    private void onDirectionChange(float angle)
    {
        AngleAroundLocalYAxis = angle;
        // Plays the same set again for the new angle; before any set has been shown only the angle
        // is kept.
        if (CurrentRotationSpriteAnimations is { } animations) playRotationAnimations(animations);
    }
}
