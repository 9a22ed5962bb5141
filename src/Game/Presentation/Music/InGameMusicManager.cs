namespace Redoubt;

/// <summary>Begins with the level, not with its scene.</summary>
public sealed class InGameMusicManager : MusicManager
{
    [InjectManager(Required = false)] private SceneManager? sceneManager;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        sceneManager?.OnLevelStartCallback += play;
    }
}
