using Redoubt.Engine;

namespace Redoubt;

public abstract partial class AttackableTarget
{
    /// <summary>Without a value any number may attack at once.</summary>
    public Optional<int> maxNumberOfAttackers;

    private readonly Callback<AttackableTarget> onTargetCanNoLongerBeAttackedCallbacks = new();
    private readonly Callback<Unit> onAttackStartCallbacks = new();

    /// <summary>False while the target is dead, teleports or is out of play for another reason.</summary>
    public bool CanBeAttacked
    {
        get => field && !IsInCacheOrIsBeingPreparedForCached;
        private set;
    } = true;

    public int NumberOfAttackers { get; private set; }

    /// <summary>Asked when the last attacker has left; the handler added last decides. Without one the health bar goes.</summary>
    public Func<bool>? CanAutomaticallyHideHealthBar { get; set; }

    public bool isAcceptingMoreAttackers() => !maxNumberOfAttackers.HasValue || NumberOfAttackers < maxNumberOfAttackers.Value;

    /// <summary>Called once. Ignored while the target is out of play, so it has to be renewed after each return.</summary>
    public void registerOnTargetCanNoLongerBeAttackedCallback(Action<AttackableTarget> handler)
    {
        if (CanBeAttacked) onTargetCanNoLongerBeAttackedCallbacks.add(handler);
    }

    public void deregisterOnTargetCanNoLongerBeAttackedCallback(Action<AttackableTarget> handler) =>
        onTargetCanNoLongerBeAttackedCallbacks.remove(handler);

    /// <summary>Handlers get the attacking unit. Ignored while the target is out of play.</summary>
    public void registerOnAttackStartCallback(Action<Unit> handler)
    {
        if (CanBeAttacked)
        {
            onAttackStartCallbacks.add(handler);
            return;
        }

        if (!Log.IsDevelopment) return;
        var state = UnitPrimaryStateManager?.CurrentState?.GetType().Name;
        Log.warning(formatLogMessage($"Tried to register on attack event when not enabled.  Current state [{state}]"));
    }

    /// <summary>For every attacker to call when it starts on this target.</summary>
    public void onAttackStart(Unit attackingUnit, bool doShowHealthBar)
    {
        if (!CanBeAttacked) return;
        NumberOfAttackers++;
        if (doShowHealthBar) showHealthBar(FadeTime);
        onAttackStartCallbacks.invoke(attackingUnit);
    }

    /// <summary>For every attacker to call when it stops.</summary>
    public void onAttackEnd(float hideHealthBarDelay)
    {
        // A late call may belong to the unit's last life.
        if (IsInCache || NumberOfAttackers == 0) return;
        NumberOfAttackers--;
        if (NumberOfAttackers == 0 && (CanAutomaticallyHideHealthBar?.Invoke() ?? true)) hideHealthBar(hideHealthBarDelay, FadeTime);
    }

    /// <summary>Takes the target out of play: attackers lose it.</summary>
    public void forceCannotBeAttacked()
    {
        CanBeAttacked = false;
        disableInRangeDetectionFiringTriggersExitEvents();
        Enabled = false;
        onTargetCanNoLongerBeAttackedCallbacks.invokeOnce(this);
    }

    public void forceCanBeAttacked()
    {
        SceneObject.Layer = initialSceneObjectLayer;
        CanBeAttacked = true;
        Enabled = true;
    }

    /// <summary>Every volume that the target is in reports that it has left.</summary>
    public void disableInRangeDetectionFiringTriggersExitEvents() => SceneObject.Layer = GlobalLayers.noCollision;
}
