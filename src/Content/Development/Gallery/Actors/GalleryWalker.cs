/*
 * Each frame ages the walker, deals a hit about every two seconds and moves it along its circle.
 * The second hit also starts a strike, which halts the walk until the animator leaves its
 * attacking state and onStruck clears the flag. Whoever takes a walker calls begin to reset these
 * counters.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Walks in a circle, stops to strike, is hurt again and again, limps and dies.</summary>
internal sealed class GalleryWalker : DynamicOffensiveUnit
{
    private const float Radius = 1.3f;

    private float angle;
    private float age;
    private int hits;
    private bool isStriking;

    public Vector3 Centre { get; set; }

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) => IsWeaponsFree = false;

    public void begin(Vector3 centre, float startAngle, float delay)
    {
        Centre = centre;
        angle = startAngle;
        // A negative age postpones the hits but not the walk: with delay 3.5 the first comes after
        // 5.5 seconds.
        age = -delay;
        hits = 0;
        isStriking = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        UnitAnimationManager!.getAnimationStateExitCallback(AnimatorStateTags.Attacking).add(onStruck);
    }

    protected override void onFrame()
    {
        if (!AttackableTarget!.CanBeAttacked) return;
        age += TimeManager.DeltaTime;
        if (age > (hits + 1) * 2)
        {
            hits++;
            // The first four hits leave speeds of 0.78, 0.56, 0.34 and 0.12.
            changeSpeed(1 - hits * 0.22f, 0);
            UnitAnimationManager!.InflictingDamage = isStriking = hits == 2;
            AttackableTarget.applyDamage(1, applyCreditsIfKilled: false, showHealthBar: false);
            // The hit may have killed it, and a dying walker must not move on.
            if (!AttackableTarget.CanBeAttacked) return;
        }

        if (isStriking) return;
        // Turns the distance walked into degrees of arc: speed 1 on radius 1.3 makes about 44
        // degrees a second.
        angle = (angle + Speed * TimeManager.DeltaTime / Radius * 180 / MathF.PI) % 360;
        Position = Centre + SceneManager.Instance.getLookVectorFromAngleAroundYAxis(angle) * Radius;
        CurrentAngleAroundYAxis = angle + 90;
        UnitAnimationManager!.Speed = Speed;
    }

    private void onStruck() => UnitAnimationManager!.InflictingDamage = isStriking = false;
}

internal sealed class GalleryTarget : AttackableTarget
{
}

internal sealed class GalleryStates : UnitPrimaryStateManager
{
    public override DyingState getDyingState() => getStateInstance<AnimatedDyingState>();
}
