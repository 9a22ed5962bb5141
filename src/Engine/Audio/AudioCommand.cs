namespace Redoubt.Engine;

/// <summary>What the game asks of the mixing thread.</summary>
internal readonly record struct AudioCommand(
    AudioCommandKind Kind,
    AudioVoice Voice,
    AudioClip? Clip = null,
    int PlayId = 0,
    int FirstFrame = 0,
    long StartTime = 0);

internal enum AudioCommandKind
{
    Start,
    Stop,
    Pause,
    Resume,
}
