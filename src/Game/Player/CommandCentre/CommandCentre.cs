/*
 * Ties the command centre to the rest of the game: selection, menu, radar, the button for the
 * first wave, and its fall. use points the shared fields at the parts of one level, first in
 * onCreated and again when the second level is shown, so the other methods needn't know which
 * level is current. onFirstActivated registers the building as the unit to protect and waits for
 * the first wave, while onEnabled follows its health and reports it to CommandCentreManager. The
 * other parts of the class hold the repair and the upgrades, and share these fields.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player defends. It mends itself slowly, can carry a gun and be improved once.</summary>
public sealed partial class CommandCentre : Unit, IUpgradeable, ISupportableByAirDrone
{
    /// <summary>
    /// Counts the tries reportEnabled makes before it gives up without an error.
    /// </summary>
    private const int FramesToWaitForManager = 100;
    private const float HealthBarFadeTime = 0.25f;

    /// <summary>Put to sleep after its fall, such as lamps and the radar.</summary>
    public List<SceneObject> disableOnDeath = [];

    /// <summary>Seconds.</summary>
    public float disableOnDeathDelay;

    /// <summary>
    /// This and the next two are replaced together by use, and are null when the level lacks the
    /// part, hence the null checks wherever they are used.
    /// </summary>
    private UnitMenuController? menuController;
    private CommandCentreWaveStartButton? commandCentreWaveStartButton;
    private CommandCentreRadarSpriteAnimationManager? currentRadarAnimator;
    private EnemyWaveSpawnManager? enemySpawnManager;

    public CommandCentre() => SecondaryLayer = SecondaryLayer.CommandCentre;

    public CommandCentreSwappable Level1 { get; set; } = null!;

    public CommandCentreSwappable? Level2 { get; set; }

    /// <summary>Hides the building while its levels change places.</summary>
    public Template? UpgradeCoverTemplate { get; set; }

    public TowerUnit? Turret { get; private set; }

    public Transform ActiveMachineGunAttachPoint { get; set; } = null!;

    public RectTransform? MenuCentreAnchorRectTransform { get; private set; }

    /// <summary>
    /// A null isn't kept, so each read looks again until the manager exists; reportEnabled relies
    /// on that.
    /// </summary>
    public CommandCentreManager? MyCommandCentreManager => field ??= CommandCentreManager.IfPresent;

    public SceneObject? RadarSceneObject => currentRadarAnimator?.SceneObject;

    /// <summary>Not as a ruin.</summary>
    public override bool IsAvailableForSelection => AttackableTarget is { CanBeAttacked: true };

    public bool CanUpgrade => true;

    /// <summary>
    /// Purchase asks this before it takes credits, so a building without a menu, without actions
    /// left or in its dying state costs the player nothing.
    /// </summary>
    public bool IsMenuActionAllowed => menuController is { NumberOfAvailableActions: > 0 }
        && UnitPrimaryStateManager!.CurrentState is not DyingState;

    /// <summary>
    /// Without a gun there is nothing to aim, so the count is 0.
    /// </summary>
    public int NumberOfTargetsInRange => Turret?.NumberOfTargetsInRange ?? 0;

    /// <summary>Steps are placed at once.</summary>
    public void onUpgradeRequested(UnitUpgrade upgrade) { }

    /// <summary>
    /// False tells the caller that no boost took effect, so the gun on the roof isn't strengthened
    /// either.
    /// </summary>
    public bool applyWeaponDamageBoost(float boostFraction) => false;

    public bool removeWeaponDamageBoost() => false;

    public void startShielding() => AttackableTarget?.IsShielded = true;

    public void stopShielding() => AttackableTarget?.IsShielded = false;

    /// <summary>From the first wave on.</summary>
    public void enableRadar() => currentRadarAnimator?.Enabled = true;

    /// <returns>Whether it was there to be hidden.</returns>
    public bool hideWaveStartButton()
    {
        // Matches only a button that is in view and not yet hiding. The upgrading state keeps the
        // answer, so that a button which wasn't showing before isn't brought up afterwards.
        if (commandCentreWaveStartButton is not { IsHiding: false, SceneObject.ActiveInHierarchy: true } button) return false;
        button.hide(onHidden: null);
        return true;
    }

    public void showWaveStartButton(float delayInSeconds)
    {
        // The button is fixed at the call, not after the delay, so the level wanted must be in use
        // by then.
        if (commandCentreWaveStartButton is { } button) startRoutine(showDelayed(button, delayInSeconds));
    }

    public override void onSelected()
    {
        base.onSelected();
        menuController?.showUpgradeMenu(doShowMenuInstantly: false);
        AttackableTarget?.HealthBar.show(HealthBarFadeTime);
    }

    public override void onDeselected(bool hideGraphicsInstantly)
    {
        base.onDeselected(hideGraphicsInstantly);
        menuController?.hideUpgradeMenu(hideGraphicsInstantly);
        // Under attack the health bar stays in view after the building is deselected.
        if (AttackableTarget is { Attackers.Count: 0 } target)
            target.HealthBar.hide(0, hideGraphicsInstantly ? 0 : HealthBarFadeTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        use(Level1);
        createRegenerationTimer();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var target = (TargetOfEnemyUnit)AttackableTarget!;
        SceneManager.Instance.UnitToProtect = target;
        target.registerOnTargetCanNoLongerBeAttackedCallback(_ => startRoutine(fall()));
        target.Attackers.registerOnAttackStartCallback(onAttackStart);
        // Health is set only where it differs from the first level's value, so an equal maximum is
        // left untouched.
        if (target.FullHealthValue != Level1.FullHealthValue) target.setMaxHealth(Level1.FullHealthValue);
        enemySpawnManager = EnemyWaveSpawnManager.IfPresent;
        // Without a spawn manager, or with a wave already begun, there is no start to wait for and
        // the radar comes on at once.
        if (enemySpawnManager is { CurrentWaveNumber: 0 }) enemySpawnManager.OnFirstWaveStartCallback.add(onFirstWave);
        else onFirstWave();

        void onFirstWave()
        {
            enableRadar();
            // At the latest: a lesson may have introduced it.
            PlayerUnitManager.discover(this);
        }
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        // Warming up the cache must neither follow the health nor report a building that isn't in
        // play; onDisabled makes the same test, so adding and removing stay paired.
        if (IsProcessingPreCacheWarmUp) return;
        AttackableTarget?.OnHealthFractionChangedCallback.add(onHealthFractionChange);
        startRoutine(reportEnabled());
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        if (!IsProcessingPreCacheWarmUp) AttackableTarget?.OnHealthFractionChangedCallback.remove(onHealthFractionChange);
    }

    private IEnumerator<Wait?> showDelayed(CommandCentreWaveStartButton button, float delayInSeconds)
    {
        // A delay of 0 or less shows the button without a wait.
        if (delayInSeconds > 0) yield return Yielders.getWaitScaled(delayInSeconds);
        // The player may have called the first wave at an entrance meanwhile.
        if (enemySpawnManager is not { CurrentWaveNumber: > 0 }) button.SceneObject.Active = true;
    }

    private static void onAttackStart(Unit attacker)
    {
        // Whoever begins to attack the building becomes a priority target for the player's units.
        if (attacker.AttackableTarget is { } target) PlayerUnitManager.IfPresent?.registerPriorityTarget(target);
    }

    private IEnumerator<Wait?> reportEnabled()
    {
        // The manager may come to life after the building, so it is looked for again after each
        // yield.
        for (var i = 0; i < FramesToWaitForManager; i++)
        {
            if (MyCommandCentreManager is { } manager)
            {
                manager.onCommandCentreEnabled(this);
                yield break;
            }

            yield return null;
        }
    }

    private IEnumerator<Wait?> fall()
    {
        if (disableOnDeathDelay > 0) yield return Yielders.getWaitScaled(disableOnDeathDelay);
        foreach (var part in disableOnDeath) part.Active = false;
    }

    /// <summary>Takes up a level's radar, mount, menu and button.</summary>
    private void use(CommandCentreSwappable level)
    {
        ActiveMachineGunAttachPoint = level.MachineGunAttachPoint;
        currentRadarAnimator = level.RadarSpriteAnimationManager;
        // Inactive children are searched too, as the menu and the button may be hidden when the
        // level is taken up.
        menuController = level.UiParent?.getComponentInChildren<UnitMenuController>(includeInactive: true);
        MenuCentreAnchorRectTransform = menuController?.getComponent<RectTransform>();
        commandCentreWaveStartButton = level.UiParent?.getComponentInChildren<CommandCentreWaveStartButton>(includeInactive: true);
    }
}
