using Redoubt.Engine;

namespace Redoubt;

/// <summary>The screen where missions are chosen.</summary>
public sealed partial class MainMenuManager : SingletonManager
{
    [InjectManager] private SceneLoader sceneLoader = null!;
    [InjectManager(Required = false)] private DeviceManager? deviceManager;

    private bool isLeaving;

    public LevelDesc SelectedLevel { get; set; } = null!;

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
    }
}
