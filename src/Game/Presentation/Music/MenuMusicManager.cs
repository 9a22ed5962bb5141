namespace Redoubt;

public sealed class MenuMusicManager : MusicManager
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        play();
    }
}
