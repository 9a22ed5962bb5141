namespace Redoubt;

/// <summary>Begins the level that has been loaded.</summary>
public sealed class StartLevelButton : InjectableEnhancedBehaviour
{
    [InjectManager] private SceneLoader sceneLoader = null!;

    public void onLevelStartButtonClicked()
    {
        if (sceneLoader.IsLevelReady) sceneLoader.onStartNewLevelClicked();
    }
}
