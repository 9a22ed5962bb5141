using Redoubt.Engine;

namespace Redoubt;

/// <summary>How many attack a target. While somebody does, its health is shown.</summary>
public sealed class TargetAttackers(AttackableTarget target)
{
    private readonly Callback<Unit> onAttackStartCallbacks = new();

    public int Count { get; private set; }

    /// <summary>Without a value any number may attack at once.</summary>
    public int? Limit { get; set; }

    /// <summary>When somebody attacks and nobody did before.</summary>
    public Audio? FirstAttackAudio { get; set; }

    /// <summary>Asked while nobody attacks; the handler added last decides. Without one the health bar goes.</summary>
    public Func<bool>? CanHideHealthBar { get; set; }

    /// <summary>Somebody attacks the target, or it is watched for another reason.</summary>
    public bool IsHealthOfInterest => Count > 0 || CanHideHealthBar?.Invoke() == false;

    public bool IsAcceptingMore => !(Count >= Limit);

    /// <summary>Handlers get the attacking unit. Ignored while the target is out of play.</summary>
    public void registerOnAttackStartCallback(Action<Unit> handler)
    {
        if (target.CanBeAttacked)
        {
            onAttackStartCallbacks.add(handler);
            return;
        }

        if (!Log.IsDevelopment) return;
        var state = target.UnitPrimaryStateManager?.CurrentState?.GetType().Name;
        Log.warning(target.formatLogMessage($"Tried to register on attack event when not enabled.  Current state [{state}]"));
    }

    /// <summary>For every attacker to call when it starts on this target.</summary>
    public void onAttackStart(Unit attackingUnit, bool doShowHealthBar)
    {
        if (!target.CanBeAttacked) return;
        Count++;
        if (doShowHealthBar) target.HealthBar.show();
        onAttackStartCallbacks.invoke(attackingUnit);
        if (Count == 1) FirstAttackAudio?.playRandom(target.SceneObject);
    }

    /// <summary>For every attacker to call when it stops.</summary>
    public void onAttackEnd(float hideHealthBarDelay)
    {
        // A late call may belong to the unit's last life.
        if (target.IsInCache || Count == 0) return;
        Count--;
        if (!IsHealthOfInterest) target.HealthBar.hide(hideHealthBarDelay);
    }

    public void forget() => Count = 0;
}
