namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addMusic()
    {
    }
}
