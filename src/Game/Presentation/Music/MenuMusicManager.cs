/*
 * Asks for its list from the first clip, unless one plays already.
 */
namespace Redoubt;

public sealed class MenuMusicManager : MusicManager
{
    public AudioClipList music = new();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        play(music, startWithFirstClip: true);
    }
}
