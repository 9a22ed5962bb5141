namespace Redoubt;

/// <summary>
/// Says which music belongs to a scene. The music itself plays on an object that outlives the scenes, so it goes on
/// without a break when the next scene names the same.
/// </summary>
public abstract class MusicManager : SingletonManager
{
    public const float CrossFadeTimeSeconds = 1;

    protected void play(AudioClipList music, bool startWithFirstClip = false) =>
        GlobalMusicManager.Instance.play(music, startWithFirstClip, CrossFadeTimeSeconds);
}
