namespace Redoubt;

/// <summary>A weapon that fires single shots in a rhythm.</summary>
public interface ITimeDrivenWeapon
{
    /// <summary>Seconds, with upgrades; the firing animation comes on top.</summary>
    float TimeBetweenFiring { get; }

    StandaloneTimer FireTimer { get; }

    /// <summary>Nobody fires for now. Once loaded, the weapon waits for who does.</summary>
    void loadForNextAttack();
}
