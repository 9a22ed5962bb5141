namespace Redoubt;

/// <summary>Which kind of <see cref="AudioSourceController"/> plays a sound.</summary>
public enum AudioChannel
{
    Voice,
    UI,
    Turret,
    SoundFx,
    Music,
    Enemy,
}
