/*
 * Loads a missile, ties it to this weapon, gives it the drawing layers of its target and lets it
 * go from the next launch point. A few are prepared on first activation.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Drops one missile at a time, on the player's command.</summary>
public sealed class AirDroneMissileLauncher : MissileLauncher
{
    private const int MissilesToPrepare = 3;

    public void fireSingleMissile(Vector3 targetPosition, Vector3 launchVelocity)
    {
        var missile = ResourceManager.Instance.loadInstance(Projectile, Position).getRequiredComponent<AirDroneMissile>();
        missile.ParentWeapon = this;
        missile.showAsAtTarget(NavigationManager.Instance.getRenderChangeArea(targetPosition, NavigationManager.Instance.DefaultAgentType));
        // As the drone's picture shows them below its wings.
        rotateToAngle(FiringUnit!.SnappedAngleAroundYAxis);
        playFireAudioClip(loopClip: false, delay: 0);
        // The launch point is read only now, after the rotation above. The missile starts with the
        // velocity passed in by the caller.
        missile.fire(getNextLaunchTransform().Position, launchVelocity, targetPosition);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        ResourceManager.Instance.prepare(Projectile, MissilesToPrepare);
    }
}
