/*
 * Holds a unit that paces along one line and a weapon that stands in damage calls without
 * attacking by itself. The unit derives its direction each frame from the time it has walked.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Stands still, or walks to and fro when it has a speed.</summary>
internal sealed class GalleryDummy : DynamicOffensiveUnit
{
    private float time;

    public float WayLength { get; set; } = 3;

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) => IsWeaponsFree = false;

    protected override void onFrame()
    {
        // Time stands still here too, so a halted walk goes on from the same point of its way.
        if (Speed == 0 || !AttackableTarget!.CanBeAttacked) return;
        time += TimeManager.DeltaTime;
        // With way 3 and speed 1.5, second 3 gives 4.5 of 6, beyond 3, so it's returning.
        var isReturning = time * Speed % (WayLength * 2) > WayLength;
        CurrentAngleAroundYAxis = isReturning ? 270 : 90;
        Position += SceneManager.Instance.BaseRightVector * ((isReturning ? -Speed : Speed) * TimeManager.DeltaTime);
        UnitAnimationManager!.Speed = Speed;
    }
}

/// <summary>Kills or burns, and shows how.</summary>
internal sealed class GalleryWeapon : Weapon, IDamageVolumeInflictor
{
    public override float? RateOfFire => null;

    public Weapon ParentWeapon => this;

    public void onDamageVolumeEnter(Collider other) { }

    public void onDamageVolumeExit(Collider other) { }

    public void stopTriggering() { }

    protected override AttackingTargetState createAttack(UnitStateManager states) => throw new NotSupportedException();
}
