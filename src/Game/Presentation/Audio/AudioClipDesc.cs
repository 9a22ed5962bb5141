using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound that was started.</summary>
public readonly record struct AudioClipDesc(AudioClip AudioClip)
{
    public float LengthInSeconds => AudioClip.Length;
}
