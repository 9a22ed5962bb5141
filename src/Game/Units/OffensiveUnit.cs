namespace Redoubt;

/// <summary>A unit that attacks: it knows who is in its range, and chooses among them.</summary>
public abstract partial class OffensiveUnit : Unit
{
    /// <summary>The kinds of units that this one attacks.</summary>
    public SecondaryLayer attackableSecondaryLayerMask;

    private readonly Callback<AttackableTarget> onEnterMaxAttackRangeAndVisibleCallbacks = new();
    private readonly Callback<AttackableTarget> onExitMaxAttackRangeCallbacks = new();
    private readonly List<AttackableTarget> targetsInRange = [];

    /// <summary>Degrees a second.</summary>
    public float MaxTurnSpeed { get; set; } = 90;

    /// <summary>An attacking state of this unit runs.</summary>
    public bool IsAttacking { get; set; }

    public virtual Weapon? CurrentPrimaryWeapon
    {
        get;
        set
        {
            field = value;
            OnPrimaryWeaponChangeCallback?.Invoke(value);
        }
    }

    public virtual Weapon? CurrentSecondaryWeapon { get; set; }

    public bool IsPrimaryWeaponRanged => CurrentPrimaryWeapon is { IsRanged: true };

    /// <summary>The unit may fire.</summary>
    public virtual bool IsWeaponsFree
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnWeaponsFreeChangedCallback.invoke(value);
        }
    }
    = true;

    public Callback<bool> OnWeaponsFreeChangedCallback { get; } = new();

    public Action<Weapon?>? OnPrimaryWeaponChangeCallback { get; set; }

    public int AttackableLayerMaskAsInt => (int)attackableSecondaryLayerMask;

    public IReadOnlyList<AttackableTarget> TargetsInRange => targetsInRange;

    /// <summary>Whom the unit attacks or turns to now.</summary>
    public AttackableTarget? CurrentPrimaryTarget => (UnitPrimaryStateManager?.CurrentState as ITargetSubject)?.TargetToAttack;

    /// <summary>Takes the weapons out of action until as many requests to end it have come.</summary>
    public abstract void suppressOffensiveCapabilities(bool playDisabledAudio);

    public virtual void requestUnsuppressOffensiveCapabilities() { }

    public void registerOnEnterMaxAttackRangeAndVisibleCallbacks(Action<AttackableTarget> handler) =>
        onEnterMaxAttackRangeAndVisibleCallbacks.add(handler);

    public void deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(Action<AttackableTarget> handler) =>
        onEnterMaxAttackRangeAndVisibleCallbacks.remove(handler);

    public void registerOnExitMaxAttackRangeCallbacks(Action<AttackableTarget> handler) => onExitMaxAttackRangeCallbacks.add(handler);

    public void deRegisterOnExitMaxAttackRangeCallbacks(Action<AttackableTarget> handler) =>
        onExitMaxAttackRangeCallbacks.remove(handler);

    public AttackableTarget? getBestInRangeTarget(Weapon? weapon) => getBestTarget(weapon, targetsInRange);

    public virtual AttackableTarget? getBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets) =>
        targets.Count > 0 ? targets[^1] : null;
}
