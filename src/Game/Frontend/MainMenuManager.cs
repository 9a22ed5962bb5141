/*
 * Keeps the chosen mission and starts it, or goes back to the start menu. A click on a mission
 * button comes in through onLevelMenuItemSelected, and loadCurrentlySelectedLevel later hands
 * SelectedLevel to the scene loader.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The screen where missions are chosen.</summary>
public sealed partial class MainMenuManager : SingletonManager
{
    /// <summary>For a new player, so that his first visit to the research tree isn't in vain.</summary>
    private const int FirstTechPoints = 5;

    [InjectManager] private SceneLoader sceneLoader = null!;
    [InjectManager] private TechPointsManager techPointsManager = null!;
    [InjectManager(Required = false)] private DeviceManager? deviceManager;

    public readonly List<LevelSelectionButton> levelSelectionButtons = [];

    /// <summary>
    /// Set when the way back begins and not cleared here, so no mission can be loaded during the
    /// fade.
    /// </summary>
    private bool isLeaving;

    public LevelDesc SelectedLevel { get; set; } = null!;

    public void onLevelMenuItemSelected(LevelSelectionButton selected)
    {
        SelectedLevel = selected.levelMainMenuDesc;
        foreach (var button in levelSelectionButtons) button.setActive(button == selected);
    }

    public void loadCurrentlySelectedLevel()
    {
        if (!isLeaving) sceneLoader.loadLevelASync(SelectedLevel);
    }

    public void returnToStartMenu()
    {
        if (isLeaving || sceneLoader.IsLoading) return;
        isLeaving = true;
        GlobalManagerRegistry.getManager<CameraManager>()!.fadeSceneOut(0, () => Scenes.load(SceneLoader.START_MENU_SCENE));
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        deviceManager?.startGameMode();
        // Null means that no points were saved; points that were saved are left alone.
        if (PersistenceManager.load<TechPoints>() is null) techPointsManager.Points = FirstTechPoints;
    }
}
