using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound: which clips, on which channel, by which rules.</summary>
public class Audio
{
    /// <summary>What was started; none when nothing plays.</summary>
    public virtual AudioClipDesc? play(SceneObject owner, int startingClipIndex = 0, float fadeInTime = 0, float? delay = null) => null;

    public virtual AudioClipDesc? playRandom(SceneObject owner, float fadeInTime = 0, float? delay = null) => null;
}
