/*
 * Steers the bomber along its path and drops one bomb for each bomb point, in order. Weapon and
 * path must be given before isValidForExecution is asked. onStateEnter works out the release
 * distance from speed and height, and managedUpdate compares it with the distance to the next
 * point.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Releases each bomb so early that it falls on its point.</summary>
public sealed class BombingRunState : SteeringAlongPathState
{
    private BallisticProjectileLauncher? weapon;
    private BomberPath? bomberPath;
    private float releaseDistanceAheadOfTarget;
    private int nextBombPoint;

    public BombingRunState withWeapon(BallisticProjectileLauncher weapon)
    {
        this.weapon = weapon;
        return this;
    }

    public BombingRunState withBombingPath(BomberPath path)
    {
        bomberPath = path;
        withPath(path);
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (weapon is null) logError("Weapon required");
        else if (bomberPath is null) logError("Bomber path required");
        else return true;
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        nextBombPoint = 0;
        // A fall from height h takes the root of 2h/g, and the bomb moves on at the bomber's speed
        // meanwhile. At speed 15, height 6 and a gravity of, say, 10, that is about 1.1 seconds
        // and 16.4 units.
        releaseDistanceAheadOfTarget = AverageSpeed * MathF.Sqrt(2 * OffSetFromPath.Length() / SceneManager.Gravity);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (nextBombPoint >= bomberPath!.BombPoints.Count) return true;
        var bombPoint = bomberPath.BombPoints[nextBombPoint];
        // The point is raised to flight height, so that the height itself doesn't add to the
        // distance.
        if (Vector3.Distance(Position, bombPoint + OffSetFromPath) >= releaseDistanceAheadOfTarget) return true;
        nextBombPoint++;
        drop(bombPoint);
        return true;
    }

    public override void resetInternalState()
    {
        // The weapon and path are forgotten as well, so a reused state is invalid until it is
        // given both again.
        base.resetInternalState();
        (weapon, bomberPath) = (null, null);
    }

    private void drop(Vector3 bombPoint)
    {
        var bomb = ResourceManager.Instance.loadInstance(weapon!.ProjectileTemplate, Position).getRequiredComponent<BallisticExplosive>();
        bomb.applyRenderChangeForImpactArea(bombPoint);
        weapon.playFireAudioClip(loopClip: false, delay: 0);
        bomb.ParentWeapon = weapon;
        bomb.drop(Unit!.Velocity, OffSetFromPath.Length(), bombPoint);
    }
}
