using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays the beginning of a film once, and the rest again and again.</summary>
public sealed class VideoController : EnhancedBehaviour
{
    private VideoPlayer videoPlayer = null!;

    /// <summary>The frame with which the part begins that is repeated; 0 leaves all to the player.</summary>
    public int introFrames;

    protected override void onCreated()
    {
        base.onCreated();
        videoPlayer = getRequiredComponent<VideoPlayer>();
        if (introFrames <= 0) return;
        videoPlayer.LoopPointReached += onLoopPointReached;
        videoPlayer.IsLooping = false;
    }

    private void onLoopPointReached()
    {
        videoPlayer.play();
        videoPlayer.seek(introFrames);
    }
}
