namespace Redoubt;

/// <summary>The music of the loading screen.</summary>
public sealed class SceneTransitionMusicManager : MusicManager
{
    public AudioClipList music = new();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        play(music);
    }
}
