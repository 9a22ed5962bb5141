namespace Redoubt;

/// <summary>A weapon that fires single shots in a rhythm.</summary>
public interface ITimeDrivenWeapon
{
    /// <summary>Seconds, with upgrades; the firing animation comes on top.</summary>
    float TimeBetweenFiring { get; }

    StandaloneTimer FireTimer { get; }
}
