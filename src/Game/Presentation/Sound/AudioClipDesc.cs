using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound that was started.</summary>
/// <param name="LengthInSeconds">From the request to the end of the clip, so with the delay before its start.</param>
public readonly record struct AudioClipDesc(AudioClip AudioClip, float LengthInSeconds, AudioSource AudioSourceUsed);
