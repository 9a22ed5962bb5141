using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Pours out one long stream of rounds: its damage flows with the time for as long as it points at the target.</summary>
public sealed class TowerGatlingGun : Weapon, IUpgradeableRateOfDamageApplication
{
    private const int MostHits = 10;
    private const float LineRadius = 0.1f;

    /// <summary>Of the damage, each time that the rounds go through somebody.</summary>
    private const float LeftAfterEachTarget = 0.9f;

    /// <summary>Ranges in which rounds that go through everybody lose their power.</summary>
    private const float ReachOfLine = 5;

    /// <summary>Ranges that such rounds are seen to fly.</summary>
    private const float VisibleReachOfLine = 2;

    private const float SecondsBetweenSeenHits = 0.11f;

    private static readonly RayHit[] raycastHitsTemp = new RayHit[MostHits];

    /// <summary>The barrels turn and nothing is fired.</summary>
    public Audio? spinOnlySound;

    /// <summary>The nearest first, as the cast finds them.</summary>
    private readonly List<AttackableTarget> targetsInLine = [];
    private float timeToNextSeenHit;
    private AttackableTargetDesc blockingTarget;

    /// <summary>Else the rounds go through everybody in the line of fire.</summary>
    public bool OnlyDamageTargetEnemy { get; set; } = true;

    public Vector3 EndOfBarrelPosition { get; private set; }

    public override DamageType DamageType => DamageType.Continuous;

    /// <summary>For the player's eyes only.</summary>
    public override float? RateOfFire => 20;

    public float RateOfDamageApplicationUpgradeBoostMultiplier
    {
        set => RateOfDamageApplicationBoostMultiplier = value;
    }

    public float getDamagePerSecond(AttackableTarget target) => getDamageToApply(target) * RateOfDamageApplicationBoostMultiplier;

    public void onFiringStart(AttackableTarget target)
    {
        aim(target);
        if (WeaponFiringParticleSystemController is null) return;
        WeaponFiringParticleSystemController.play();
        if (!OnlyDamageTargetEnemy) return;
        // The stream ends on the target, which shows the hits.
        blockingTarget = new(target);
        target.Body.startBlockingWeaponParticles();
    }

    public void onFiringEnd()
    {
        WeaponFiringParticleSystemController?.stop();
        if (blockingTarget is { AttackableTarget: { } target, HasGenerationChanged: false } && ResourceManager.IfPresent is not null)
            target.Body.stopBlockingWeaponParticles();
        blockingTarget = default;
    }

    /// <summary>The barrel points where the tower's picture does, the stream at the target.</summary>
    public void aim(AttackableTarget target)
    {
        var up = SceneManager.Instance.BaseUpVector;
        Rotation = Rotations.look(SceneManager.Instance.getLookVectorFromAngleAroundYAxis(FiringUnit!.SnappedAngleAroundYAxis), up);
        EndOfBarrelPosition = Position + Transform.Forward * BarrelLength;
        if (WeaponFiringParticleSystemController is not { MaxStartSpeed: > 0 and var speed } stream) return;
        var way = target.AttackPosition - EndOfBarrelPosition;
        var length = OnlyDamageTargetEnemy ? way.Length() : Range.Max * VisibleReachOfLine;
        // Rounds that fly on stay above the ground.
        if (!OnlyDamageTargetEnemy) way -= SceneManager.Instance.getProjectionOnToWorldUpVector(way);
        (stream.Position, stream.Rotation) = (EndOfBarrelPosition, Rotations.look(way, up));
        stream.ParticleSystemStartLife = length / speed;
    }

    /// <summary>Does the damage of so many seconds. Whoever dies of it may end the attack at once.</summary>
    public void applyDamage(AttackableTarget primaryTarget, float seconds)
    {
        if (OnlyDamageTargetEnemy)
        {
            primaryTarget.applyDamage(getDamagePerSecond(primaryTarget) * seconds, applyCreditsIfKilled: true, showHealthBar: false);
            return;
        }

        listAttackableTargetAlongLineOfSightDistanceAsc(primaryTarget);
        if (targetsInLine.Count > 0) showHits(targetsInLine[GameRandom.Looks.Next(targetsInLine.Count)], seconds);
        var left = seconds * getFallOff(primaryTarget);
        foreach (var target in targetsInLine)
        {
            var damage = getDamagePerSecond(target) * left;
            left *= LeftAfterEachTarget;
            if (target == primaryTarget)
            {
                target.applyDamage(damage, applyCreditsIfKilled: true, showHealthBar: false);
                continue;
            }

            target.Attackers.onAttackStart(FiringUnit!, doShowHealthBar: true);
            target.applyDamage(damage, applyCreditsIfKilled: true, showHealthBar: false);
            target.Attackers.onAttackEnd(hideHealthBarDelay: 1);
        }

        targetsInLine.Clear();
    }

    public void playSpinOnlySound() => spinOnlySound?.playRandomLooped(SceneObject);

    public void stopSpinOnlySound() => spinOnlySound?.stop();

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<GatlingGunAttackingState>();

    private float getFallOff(AttackableTarget target)
    {
        var nearSquared = Range.Max * Range.Max;
        var farSquared = nearSquared * ReachOfLine * ReachOfLine;
        var distanceSquared = Vector3.DistanceSquared(EndOfBarrelPosition, target.AttackPosition);
        return 1 - Math.Clamp((distanceSquared - nearSquared) / (farSquared - nearSquared), 0, 1);
    }

    /// <summary>The line runs level, at the height of the target.</summary>
    private void listAttackableTargetAlongLineOfSightDistanceAsc(AttackableTarget primaryTarget)
    {
        targetsInLine.Clear();
        var end = primaryTarget.Position;
        var start = EndOfBarrelPosition + SceneManager.Instance.getProjectionOnToWorldUpVector(end - EndOfBarrelPosition);
        var count = Physics.sphereCastAll(
            start, LineRadius, end - start, Range.Max * ReachOfLine, Layers.mask(GlobalLayers.enemyUnit), raycastHitsTemp);
        var hits = raycastHitsTemp.AsSpan(0, count);
        var unit = (OffensiveUnit)FiringUnit!;
        foreach (var hit in hits)
            if (hit.SceneObject.getComponent<AttackableTarget>() is { CanBeAttacked: true } target && unit.canIAttackLayer(target.SecondaryLayerAsInt))
                targetsInLine.Add(target);

        // Else they would keep a battlefield in memory that was left long ago.
        hits.Clear();
    }

    /// <summary>A few of the many, else the target drowns in blood.</summary>
    private void showHits(AttackableTarget target, float seconds)
    {
        timeToNextSeenHit -= seconds;
        if (timeToNextSeenHit > 0 || target.BulletPassThroughEffect is not { } effect || !target.IsVisibleToCamera) return;
        timeToNextSeenHit = SecondsBetweenSeenHits;
        ResourceManager.Instance.loadInstance(effect, target.Body.getRandomPosition())?.apply(null);
    }
}
