using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The panel of abilities, whose buttons stand below its object. One of them at a time is chosen. It also knows how often each
/// ability was used in this battle, and what research changes about it.
/// </summary>
public sealed partial class SpecialAbilityManager : SingletonManager
{
    /// <summary>Those that the player can't have in this level, whatever he has researched.</summary>
    public IReadOnlyCollection<AbilityClass> lockedSpecialAbilities = [];

    public IPainting lockedSpecialAbilityImage = null!;
    public Audio? abilityChargedAudio;

    private readonly Dictionary<AbilityClass, int> abilityUsageByClass = [];
    private readonly HashSet<Unit> unitsSupportedBySpecialAbilities = [];
    private readonly List<RechargeableSpecialAbilityButton> allSpecialAbilities = [];

    private SpecialAbilityPanelButton? specialAbilityPanelButton;

    /// <summary>Buttons ask for it before this object is ready.</summary>
    private static PurchasedUpgradeManager PurchasedUpgradeManager => PurchasedUpgradeManager.Instance;

    /// <summary>The player has clicked one of the abilities: who waits for a place on the map gives way.</summary>
    public Callback<RechargeableSpecialAbilityButton> OnAbilityClickedCallback { get; } = new();

    public Callback OnSpecialAbilityPanelMaximiseCompleteCallbacks { get; } = new();

    /// <summary>The player has it in this battle.</summary>
    public bool isAbilityAvailable(AbilityClass abilityClass) =>
        allSpecialAbilities.Exists(button => button.AbilityClass == abilityClass && !button.IsLocked);

    public void onAbilityClicked(RechargeableSpecialAbilityButton clicked)
    {
        foreach (var button in allSpecialAbilities)
            if (button != clicked) (button as ToggleableSpecialAbilityButton)?.toggleOff();
        OnAbilityClickedCallback.invoke(clicked);
    }

    public void onSpecialAbilityCharged()
    {
        // Abilities go on charging while the panel is hidden.
        if (SceneObject.ActiveInHierarchy) abilityChargedAudio?.playRandom(SceneObject);
    }

    public void onSpecialAbilityExecuted(AbilityClass abilityClass) =>
        abilityUsageByClass[abilityClass] = getNumberOfTimesAbilityUsed(abilityClass) + 1;

    public int getNumberOfTimesAbilityUsed(AbilityClass abilityClass) => abilityUsageByClass.GetValueOrDefault(abilityClass);

    public float getRechargeReductionFraction(AbilityClass abilityClass) =>
        PurchasedUpgradeManager.getAbilityRechargeTimeReductionFraction(abilityClass);

    public int getNumberOfExecutionsPerCharge(AbilityClass abilityClass) =>
        Math.Max(1, PurchasedUpgradeManager.getAbilityExecutionsPerChargeMultiplier(abilityClass));

    public void onUnitSupportedBySpecialAbilityStart(Unit unit) => unitsSupportedBySpecialAbilities.Add(unit);

    public void onUnitSupportedBySpecialAbilityEnd(Unit unit) => unitsSupportedBySpecialAbilities.Remove(unit);

    public bool isUnitSupportedBySpecialAbility(Unit unit) => unitsSupportedBySpecialAbilities.Contains(unit);

    public void minimiseSpecialAbilityPanel() => specialAbilityPanelButton?.minimiseSpecialAbilityMenu();

    internal void onPanelMaximiseStart()
    {
        foreach (var button in allSpecialAbilities) button.switchToHighDetailButtonGraphics();
    }

    internal void onPanelMinimised()
    {
        foreach (var button in allSpecialAbilities) button.switchToLowDetailButtonGraphics();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(allSpecialAbilities, includeInactive: false);
        specialAbilityPanelButton = SceneObject.getComponentInChildren<SpecialAbilityPanelButton>(includeInactive: false);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        foreach (var button in allSpecialAbilities)
            if (PurchasedUpgradeManager.isAbilityLocked(button.AbilityClass) || lockedSpecialAbilities.Contains(button.AbilityClass))
                button.lockButton(lockedSpecialAbilityImage);
    }
}
