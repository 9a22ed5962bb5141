namespace Redoubt.Engine;

/// <summary>A branch of the mixer: what plays in it is as loud as the group and all groups above it allow.</summary>
public sealed class AudioGroup
{
    public const float SilentDecibels = -80;
    private float volume;
    private volatile float gain = 1;
    private volatile AudioLeveller? leveller;

    internal AudioGroup(string name, AudioGroup? parent)
    {
        Name = name;
        Parent = parent;
    }

    public string Name { get; }

    public AudioGroup? Parent { get; }

    /// <summary>The volume in decibels: 0 is unchanged, −80 and below is silence.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            // Also catches a value that is no number.
            volume = value > SilentDecibels ? Math.Min(value, 20) : SilentDecibels;
            gain = volume <= SilentDecibels ? 0 : MathF.Pow(10, volume / 20);
        }
    }

    /// <summary>
    /// A clip that starts again within so many seconds is left out unless it is clearly louder: crowds would melt into noise.
    /// The clip's time runs all the same.
    /// </summary>
    public float SmallestGap { get; set; }

    /// <summary>
    /// While so many sounds of the group are heard, only clearly louder ones join them: of many guns one hears the nearest.
    /// </summary>
    public int? MostAtOnce { get; set; }

    /// <summary>Each start is tuned up by another share of this, so that no two are quite alike.</summary>
    public float PitchSpread { get; set; }

    /// <summary>The leveller of this group or the nearest one above.</summary>
    internal AudioLeveller? Leveller
    {
        get => leveller ?? Parent?.Leveller;
        set => leveller = value;
    }

    /// <summary>The factor that this group and all above it give together.</summary>
    internal float TotalGain => gain * (Parent?.TotalGain ?? 1);

    /// <summary>The share of it that the leveller leaves to each sound.</summary>
    internal float GainBeforeLeveller => leveller is not null ? 1 : gain * (Parent?.GainBeforeLeveller ?? 1);

    public override string ToString() => Name;
}
