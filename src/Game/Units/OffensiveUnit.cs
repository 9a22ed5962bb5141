namespace Redoubt;

/// <summary>A unit that attacks: it knows who is in its range, and chooses among them.</summary>
public abstract partial class OffensiveUnit : Unit
{
    /// <summary>Played by units that are put out of action.</summary>
    public Audio? disabledAudio;

    private int numberOfCurrentOffensiveSuppressionRequests;

    /// <summary>Degrees a second.</summary>
    public float MaxTurnSpeed { get; set; } = 90;

    /// <summary>An attacking state of this unit runs.</summary>
    public bool IsAttacking { get; set; }

    /// <summary>Decides who can be seen, what stands in the way, and whom to prefer.</summary>
    public virtual Weapon? CurrentPrimaryWeapon
    {
        get;
        set
        {
            field = value;
            OnPrimaryWeaponChangeCallback.invoke(value);
        }
    }

    public virtual Weapon? CurrentSecondaryWeapon { get; set; }

    public bool IsPrimaryWeaponRanged => CurrentPrimaryWeapon is { IsRanged: true };

    public Callback<Weapon?> OnPrimaryWeaponChangeCallback { get; } = new();

    /// <summary>
    /// The unit may fire. When it becomes free, the targets in range are announced first, while this still answers false.
    /// </summary>
    public virtual bool IsWeaponsFree
    {
        get;
        set
        {
            if (field == value) return;
            if (value) announceTargetsInRange();
            field = value;
            OnWeaponsFreeChangedCallback.invoke(value);
        }
    } = true;

    /// <summary>Units that may fire only later, such as towers that unpack first, begin their next life held.</summary>
    protected virtual bool IsWeaponsFreeAtReuse => true;

    public Callback<bool> OnWeaponsFreeChangedCallback { get; } = new();

    /// <summary>How many want the weapons held now.</summary>
    public int NumberOfCurrentOffensiveSuppressionRequests
    {
        get => numberOfCurrentOffensiveSuppressionRequests;
        set
        {
            if (value < 0) logError("Cannot have negative number of suppression requests");
            numberOfCurrentOffensiveSuppressionRequests = Math.Max(value, 0);
        }
    }

    /// <summary>Whom the unit attacks or turns to now.</summary>
    public AttackableTarget? CurrentPrimaryTarget => (UnitPrimaryStateManager?.CurrentState as ITargetSubject)?.TargetToAttack;

    /// <summary>Takes the weapons out of action until as many requests to end it have come.</summary>
    public abstract void suppressOffensiveCapabilities(bool playDisabledAudio);

    public void requestUnsuppressOffensiveCapabilities()
    {
        NumberOfCurrentOffensiveSuppressionRequests--;
        if (NumberOfCurrentOffensiveSuppressionRequests == 0) IsWeaponsFree = true;
    }

    public override void onRelease()
    {
        base.onRelease();

        // Weapons taken from the pool are not told: they are released on their own.
        CurrentPrimaryWeapon?.onFiringUnitRelease();
        CurrentSecondaryWeapon?.onFiringUnitRelease();
        dropTargetSearch();

        // Not only at the next use: that begins with the idle state, which looks around at once.
        forgetRange();
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        attackableSecondaryLayerMask = originalAttackableSecondaryLayerMask;

        // The last life may have ended with held weapons.
        NumberOfCurrentOffensiveSuppressionRequests = 0;
        IsWeaponsFree = IsWeaponsFreeAtReuse;
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalAttackableSecondaryLayerMask = attackableSecondaryLayerMask;
    }
}
