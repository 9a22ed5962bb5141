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

    private TowerSpriteAnimationManager? towerSpriteAnimationManager;

    public TowerUnit() => SecondaryLayer = SecondaryLayer.PlayerTowerUnit;

    public int DeactivationAngleDegrees => deactivationAngleDegrees;

    /// <summary>What the step that produced this tower cost.</summary>
    public int OriginalCost { get; set; }

    /// <summary>From the moment when it begins to watch until it has to go.</summary>
    public bool IsActivated { get; private set; }

    /// <summary>It fights, and hasn't just been killed: the dead may first end a shot or unfold.</summary>
    public bool TakesOrders => IsWeaponsFree && AttackableTarget is not { CanBeAttacked: false };

    public TowerPlatform? OwningTowerPlatform { get; private set; }

    private static PlayerUnitManager? PlayerUnits => GlobalManagerRegistry.getManager<PlayerUnitManager>();

    public void onTowerPlacedOnPlatform(TowerPlatform towerPlatform)
    {
        if (towerSpriteAnimationManager is { playUnpackingAnimationImmediately: true }) unpack();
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

    /// <summary>Folds the tower, then tells so and packs it for the way down.</summary>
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

    public virtual TurningToAttackTargetState getTurningToAttackTargetState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerTurningToAttackTargetState>();

    public virtual TowerBaseTurningToAngleState getTurningToAngleState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerTurningToAngleState>();

    public virtual TowerActivatingState getTowerActivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerActivatingState>();

    public virtual TowerBaseDeactivatingState getTowerDeactivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<TowerDeactivatingState>();

    public override void onRelease()
    {
        // The gun on the command centre's roof goes without folding first.
        if (IsActivated) PlayerUnits?.deregisterActiveTower(this);
        releaseSpecialAbility();
        base.onRelease();
        IsWeaponsFree = false;
        IsActivated = false;
        CurrentPriorityTarget = null;
        Prioritisation.TargetingMode = TargetingMode.Default;
        isInRangeOfUnitToProtect = null;
        releaseMenuActions();
        OwningTowerPlatform = null;
        (OriginalCost, numberOfTimedSuppressions) = (0, 0);
        CurrentAngleAroundYAxis = deactivationAngleDegrees;
    }

    protected override void onCreated()
    {
        base.onCreated();
        towerSpriteAnimationManager = getComponent<TowerSpriteAnimationManager>();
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

    protected override void onDisabled() => releaseMenuActions();

    private void onComplete(Audio? audio)
    {
        audio?.playRandom(SceneObject);
        if (towerSpriteAnimationManager is not { playUnpackingAnimationImmediately: true }) unpack();
    }

    private void unpack()
    {
        if (towerSpriteAnimationManager is { } animation) animation.playUnpackingAnimation(_ => activateTower());
        else activateTower();
    }

    private void prepareForRelease()
    {
        releaseSpecialAbility();
        suppressOffensiveCapabilities(playDisabledAudio: false);
        PlayerUnits?.deregisterActiveTower(this);
        IsActivated = false;
    }

    private IEnumerator<Engine.Wait?> waitUntilTowerDeactivated(Action? onDeactivated)
    {
        while (UnitPrimaryStateManager!.CurrentState is not TowerDeactivatedState) yield return null;
        onDeactivated?.Invoke();
        towerSpriteAnimationManager?.playPackingAnimation();
    }
}
