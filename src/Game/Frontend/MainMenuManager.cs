using Redoubt.Engine;

namespace Redoubt;

/// <summary>The screen where missions are chosen.</summary>
public sealed partial class MainMenuManager : SingletonManager
{
    [InjectManager] private SceneLoader sceneLoader = null!;
    [InjectManager(Required = false)] private DeviceManager? deviceManager;

    public LevelDesc SelectedLevel { get; set; } = null!;

    public void loadCurrentlySelectedLevel() => sceneLoader.loadLevelASync(SelectedLevel);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        deviceManager?.startGameMode();
    }
}
