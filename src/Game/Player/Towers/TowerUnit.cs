namespace Redoubt;

/// <summary>A tower on its platform.</summary>
public abstract partial class TowerUnit : OffensiveUnit, ISupportableByAirDrone
{
    public UnitWeaponDesc PrimaryWeaponDesc { get; set; } = new();

    public UnitWeaponDesc SecondaryWeaponDesc { get; set; } = new();

    /// <summary>What the tower's menu offers.</summary>
    public List<Template> AvailableMenuActionTemplates { get; } = [];

    /// <summary>Whether the platform may offer the tower's menu actions.</summary>
    public bool IsMenuActionAllowed { get; set; } = true;

    /// <summary>What the step that produced this tower cost.</summary>
    public int OriginalCost { get; set; }

    public bool IsActivated { get; private set; }

    public bool IsSpecialAttackInProgress { get; set; }

    public TowerPlatform? OwningTowerPlatform { get; private set; }

    public int NumberOfTargetsInRange => 0;

    public IReadOnlyList<UnitMenuAction> AvailableMenuActions => [];

    public void onTowerPlacedOnPlatform(TowerPlatform towerPlatform) => OwningTowerPlatform = towerPlatform;

    public void onTowerBuildComplete() { }

    public void onTowerUpgradeComplete() { }

    public void activateTower() => IsActivated = true;

    public void blockFromBeingAttack() { }

    public void deactivateAheadOfRelease(Action? onTowerDeactivationAnimationCompleted) { }

    /// <summary>Called by the tower's dying state.</summary>
    public void onKilled() { }

    public void requestAttackPriorityTarget(AttackableTarget targetToAttack) { }

    public void showTowerInfoBox(bool isSalePrice, bool doShowPrice) { }

    public void hideTowerInfoBox(bool hideInstantly) { }

    public bool applyWeaponDamageBoost(float boostFraction) => true;

    public bool removeWeaponDamageBoost() => true;

    public void startShielding() { }

    public void stopShielding() { }

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) { }
}
