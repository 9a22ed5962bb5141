namespace Redoubt;

/// <summary>Tells an attacker who enters and leaves its range.</summary>
public sealed class AttackableTargetTriggerEventDispatcher : TriggerEventRedirector<AttackableTarget>;
