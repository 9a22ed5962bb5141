namespace Redoubt.Studio.Sound;

/// <summary>Sounds of one kind are equally loud and compressed alike.</summary>
/// <param name="Loudness">Decibels below full scale; of the loudest moment, or of the whole for a steady sound.</param>
/// <param name="Bitrate">Bits a second for one channel.</param>
public sealed record SoundKind(string Name, float Loudness, int Bitrate, bool IsSteady = false)
{
    public static readonly SoundKind Blast = new("blast", -12, 80000);
    public static readonly SoundKind Explosion = new("explosion", -9, 80000);
    public static readonly SoundKind Shot = new("shot", -15, 80000);
    public static readonly SoundKind Creature = new("creature", -16.5f, 72000);
    public static readonly SoundKind Impact = new("impact", -21, 72000);
    public static readonly SoundKind Machine = new("machine", -22, 72000);
    public static readonly SoundKind Alarm = new("alarm", -15.5f, 72000);
    public static readonly SoundKind Interface = new("interface", -23, 72000);
    public static readonly SoundKind Tick = new("tick", -34, 64000);
    public static readonly SoundKind Bed = new("bed", -28, 56000, true);
    public static readonly SoundKind Music = new("music", -20, 44000, true);

    /// <summary>Music below a fight, which has to lead.</summary>
    public static readonly SoundKind BattleMusic = new("battle music", -26, 44000, true);
}
