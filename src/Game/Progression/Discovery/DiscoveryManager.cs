/*
 * Answers whether an enemy, player unit or tutorial has been met, and keeps one record for each
 * kind. The records are loaded in onRegistered and changed in memory by the add methods. They
 * reach the disk only through save, which runs when low power mode starts, when a registered
 * manager is destroyed, or when all is forgotten on request.
 */
namespace Redoubt;

/// <summary>
/// Whom the player has met: the tactical database shows nobody else. It is saved whenever the player comes to rest, not at each
/// discovery in the middle of a battle.
/// </summary>
public sealed class DiscoveryManager : SingletonManager
{
    private DiscoveredEnemyUnits enemyUnits = new();
    private DiscoveredPlayerUnits playerUnits = new();
    private DiscoveredTutorialEntries tutorialEntries = new();

    /// <summary>Only for the next one.</summary>
    public Callback OnNextEnemyUnitDiscoveredCallback { get; } = new();

    public bool isEnemyUnitDiscovered(int id) => enemyUnits.isDiscovered(id);

    public bool isPlayerUnitDiscovered(int id) => playerUnits.isDiscovered(id);

    public bool isTutorialEntryDiscovered(int id) => tutorialEntries.isDiscovered(id);

    /// <summary>
    /// Each kind has its own record, so an id counts only within its kind. Whatever is neither
    /// enemy nor tutorial is looked up among the player's units.
    /// </summary>
    public bool isDiscovered(TacticalDatabaseInfo entry) => entry switch
    {
        EnemyInfo => isEnemyUnitDiscovered(entry.UniqueId),
        TutorialInfo => isTutorialEntryDiscovered(entry.UniqueId),
        _ => isPlayerUnitDiscovered(entry.UniqueId),
    };

    public void addDiscoveredEnemyUnit(int id)
    {
        // Recorded first, so a handler that asks already finds the unit discovered.
        enemyUnits.addDiscoveredEntry(id);
        OnNextEnemyUnitDiscoveredCallback.invokeOnce();
    }

    public void addDiscoveredPlayerUnit(int id) => playerUnits.addDiscoveredEntry(id);

    public void addDiscoveredTutorialEntry(int id) => tutorialEntries.addDiscoveredEntry(id);

    public void removeAllDiscoveredUnitsAndSave()
    {
        forget();
        save();
    }

    public void save()
    {
        PersistenceManager.save(enemyUnits);
        PersistenceManager.save(playerUnits);
        PersistenceManager.save(tutorialEntries);
    }

    protected override void onRegistered()
    {
        base.onRegistered();
        // Without a saved record the player starts with an empty one.
        enemyUnits = PersistenceManager.load<DiscoveredEnemyUnits>() ?? new();
        playerUnits = PersistenceManager.load<DiscoveredPlayerUnits>() ?? new();
        tutorialEntries = PersistenceManager.load<DiscoveredTutorialEntries>() ?? new();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(forget);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        DeviceManager.Instance.OnLowerPowerModeStartCallbacks.add(save);
    }

    protected override void onDestroyed()
    {
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(forget);
        // It may go before it was ever active.
        DeviceManager.IfPresent?.OnLowerPowerModeStartCallbacks.remove(save);
        // The records are loaded on registration; before that they are empty, and saving them
        // would overwrite the player's files.
        if (GlobalManagerRegistry.isRegistered(this)) save();
        base.onDestroyed();
    }

    /// <summary>
    /// Replaces the records in memory only; removeAllDiscoveredUnitsAndSave must save afterwards to
    /// empty the files too.
    /// </summary>
    private void forget() => (enemyUnits, playerUnits, tutorialEntries) = (new(), new(), new());
}
