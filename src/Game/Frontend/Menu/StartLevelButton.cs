namespace Redoubt;

/// <summary>Begins the level that has been loaded.</summary>
public sealed class StartLevelButton : EnhancedBehaviour
{
    public void onLevelStartButtonClicked()
    {
        if (SceneLoader.Instance.IsLevelReady) SceneLoader.Instance.onStartNewLevelClicked();
    }
}
