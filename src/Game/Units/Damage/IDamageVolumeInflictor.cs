using Redoubt.Engine;

namespace Redoubt;

/// <summary>Hurts whatever is inside its volume.</summary>
public interface IDamageVolumeInflictor
{
    /// <summary>Whose damage it is.</summary>
    Weapon? ParentWeapon { get; }

    void onDamageVolumeEnter(Collider other);

    void onDamageVolumeExit(Collider other);

    /// <summary>Nobody who enters from now on is hurt.</summary>
    void stopTriggering();
}
