using System.Numerics;

namespace Redoubt;

/// <summary>
/// A tower on its platform. It stands folded until an enemy comes near; what it does then is up to the states of its
/// <see cref="TowerUnitPrimaryStateManager"/>, which ask and command it.
/// </summary>
public partial class TowerUnit : OffensiveUnit, ISupportableByAirDrone
{
    /// <summary>Degrees: so it stands when folded. Its pictures of folding show it from there.</summary>
    public int deactivationAngleDegrees = 140;

    public Audio? buildCompleteAudio;
    public Audio? upgradeCompleteAudio;

    public TowerUnit() => SecondaryLayer = SecondaryLayer.PlayerTowerUnit;

    public int DeactivationAngleDegrees => deactivationAngleDegrees;

    /// <summary>What the step that produced this tower cost.</summary>
    public int OriginalCost { get; set; }

    /// <summary>From the moment when it begins to watch until it has to go.</summary>
    public bool IsActivated { get; private set; }

    /// <summary>It fights, and hasn't just been killed: the dead may first end a shot or unfold.</summary>
    public bool TakesOrders => IsWeaponsFree && AttackableTarget is not { CanBeAttacked: false };

    public TowerPlatform? OwningTowerPlatform { get; private set; }

    /// <summary>Towers without one have no special attack.</summary>
    public TowerSpecialAbility? SpecialAbility { get; set; }

    /// <summary>From the player's order until the tower begins to cool down.</summary>
    public bool IsSpecialAttackInProgress => SpecialAttack.IsInProgress;

    public bool IsSpecialAbilityCharged => SpecialAbility is { IsInitialised: true, FractionCharged: >= 1 };

    /// <summary>The player may order the special attack now.</summary>
    public bool IsSpecialAttackAvailable => IsSpecialAbilityCharged && TakesOrders && !IsSpecialAttackInProgress;

    public Weapon? SpecialAttackWeapon =>
        SpecialAbility is { WeaponTypeToUse: SpecialAttackWeaponType.Secondary } ? CurrentSecondaryWeapon : CurrentPrimaryWeapon;

    public float SpecialAttackWeaponRangeBoostMultiplier => SpecialAbility?.WeaponRangeBoostMultiplier ?? 1;

    /// <summary>For special attacks on an area: its longest side.</summary>
    public virtual float? BarrageRadius => null;

    public TowerSpecialAttack SpecialAttack => field ??= new(this);

    public TowerMenuActions MenuActions => field ??= new(this);

    private TowerSilence Silence => field ??= new(this);

    private static PlayerUnitManager? PlayerUnits => PlayerUnitManager.IfPresent;

    public void onTowerPlacedOnPlatform(TowerPlatform towerPlatform)
    {
        OwningTowerPlatform = towerPlatform;
        setUpSpecialAbility();
    }

    public void onTowerBuildComplete() => onComplete(buildCompleteAudio);

    public void onTowerUpgradeComplete() => onComplete(upgradeCompleteAudio);

    /// <summary>From now on the tower watches and can be attacked.</summary>
    public void activateTower()
    {
        if (IsActivated) return;
        IsActivated = true;
        fitWeapons();
        PlayerUnits?.registerActiveTower(this);
        CurrentPrimaryWeapon?.onWeaponInPosition(this);
        isInRangeOfUnitToProtect = null;
        applyTargetingMode();
        forceWeaponsFree();
        AttackableTarget?.forceCanBeAttacked();
    }

    public void blockFromBeingAttack() => AttackableTarget?.forceCannotBeAttacked();

    /// <summary>Folds the tower, then tells so.</summary>
    public void deactivateAheadOfRelease(Action? onTowerDeactivationAnimationCompleted)
    {
        prepareForRelease();
        startRoutine(waitUntilTowerDeactivated(onTowerDeactivationAnimationCompleted));
    }

    /// <summary>Called by the tower's dying state.</summary>
    public void onKilled()
    {
        prepareForRelease();
        OwningTowerPlatform?.onTowerUnitKilled();
    }

    /// <param name="isSalePrice">What a sale would return.</param>
    public void showTowerInfoBox(bool isSalePrice, bool doShowPrice)
    {
        if (UnitInfo is null) return;
        if (UnitInfo is not TowerInfo info)
        {
            logError("Unit Info definition provided, but of wrong type.  Needs to be a TowerInfo");
            return;
        }

        info.Cost = doShowPrice ? OriginalCost : 0;
        if (isSalePrice) info.Cost = (int)(UpgradeManager.TowerSaleFractionOfOriginalCost * OriginalCost);
        InGameUIManager.Instance.displayTowerInfoBox(info, this);
    }

    public void hideTowerInfoBox(bool hideInstantly) => InGameUIManager.Instance.hideTowerInfoBox(hideInstantly);

    public virtual TurningToAttackTargetState getTurningToAttackTargetState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerTurningToAttackTargetState>();

    public virtual TowerBaseTurningToAngleState getTurningToAngleState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerTurningToAngleState>();

    public virtual TowerActivatingState getTowerActivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerActivatingState>();

    public virtual TowerBaseDeactivatingState getTowerDeactivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerDeactivatingState>();

    /// <summary>For towers whose special attack needs a place.</summary>
    /// <returns>False when the tower refuses.</returns>
    public virtual bool attackSpecial(Vector3 attackPosition) => SpecialAttack.begin();

    /// <returns>False when the tower refuses.</returns>
    public virtual bool attackSpecial() => SpecialAttack.begin();

    public BarrageAreaMarker? takeBarrageAreaMarker() => SpecialAbility?.AreaMarkerTemplate is { } template
        ? ResourceManager.Instance.loadInstance(template, Position).getComponent<BarrageAreaMarker>()
        : null;

    public override void onRelease()
    {
        // The gun on the command centre's roof goes without folding first.
        if (IsActivated) PlayerUnits?.deregisterActiveTower(this);
        SpecialAttack.release();
        base.onRelease();
        IsWeaponsFree = false;
        IsActivated = false;
        CurrentPriorityTarget = null;
        Prioritisation.TargetingMode = TargetingMode.Default;
        isInRangeOfUnitToProtect = null;
        MenuActions.release();
        OwningTowerPlatform = null;
        OriginalCost = 0;
        Silence.release();
        CurrentAngleAroundYAxis = deactivationAngleDegrees;
    }

    protected override void onCreated()
    {
        base.onCreated();
        OnTargetingModeChangeCallback.add(applyTargetingMode);
        findRangeTriggers();
        IsWeaponsFree = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        fitWeapons();
        CurrentAngleAroundYAxis = deactivationAngleDegrees;
    }

    protected override void onDisabled() => MenuActions.release();

    /// <summary>At each placement, as a release takes it down again.</summary>
    private void setUpSpecialAbility()
    {
        if (SpecialAbility is null) return;
        SpecialAbility.initialise(this);
        PlayerUnits?.onTowerCreatedWithUnlockedSpecialAbility(this);
    }

    private void onComplete(Audio? audio)
    {
        audio?.playRandom(SceneObject);
        activateTower();
    }

    private void prepareForRelease()
    {
        SpecialAttack.release();
        suppressOffensiveCapabilities(playDisabledAudio: false);
        PlayerUnits?.deregisterActiveTower(this);
        IsActivated = false;
    }

    private IEnumerator<Engine.Wait?> waitUntilTowerDeactivated(Action? onDeactivated)
    {
        while (UnitPrimaryStateManager!.CurrentState is not TowerDeactivatedState) yield return null;
        onDeactivated?.Invoke();
    }
}
