namespace Redoubt;

/// <summary>
/// What an attack and its target know of each other: the attack hears when the target is lost or leaves the range, and a target
/// that notices its attacker shows its health.
/// </summary>
public sealed class TargetWatch(OffensiveUnit unit, Action<AttackableTarget> onExitRange, Action<AttackableTarget> onLost)
{
    private AttackableTargetDesc? watched;
    private bool isNoticed;

    /// <summary>Whether a target is watched.</summary>
    public bool IsOn => watched is not null;

    public void begin(AttackableTarget target, bool isNoticed)
    {
        (watched, this.isNoticed) = (new(target), isNoticed);
        unit.OnExitMaxAttackRangeCallback.add(onExitRange);
        target.registerOnTargetCanNoLongerBeAttackedCallback(onLost);
        if (isNoticed) target.Attackers.onAttackStart(unit, doShowHealthBar: true);
    }

    public void end()
    {
        if (watched is not { AttackableTarget: { } target } desc) return;
        watched = null;
        unit.OnExitMaxAttackRangeCallback.remove(onExitRange);
        target.deregisterOnTargetCanNoLongerBeAttackedCallback(onLost);
        if (isNoticed && !desc.HasGenerationChanged) target.Attackers.onAttackEnd(hideHealthBarDelay: 1);
    }
}
