using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Strikes a target, and from there all around it, one after another, until its power is used up. Each takes as much of the
/// power as its death needs.
/// </summary>
public sealed partial class LightningGun : Gun
{
    private const float LeastPower = 0.01f;
    private const float SecondsBetweenJumps = 0.1f;

    private static readonly Collider[] found = new Collider[150];
    private static readonly List<AttackableTarget> candidates = [];

    /// <summary>How far from its first target the lightning gets.</summary>
    public float maximumChainedDistance = 5;

    /// <summary>Each jump of the lightning.</summary>
    public TemplateDesc<LightningFiringEffect> lightningFiringEffectTemplate = null!;

    /// <summary>On those that are struck.</summary>
    public TemplateDesc<ElectricalSurfaceDischarge>? surfaceDischargeTemplate;

    public Audio? jumpAudio;

    private readonly List<ChainLightning> shots = [];
    private readonly Stack<ChainLightning> unusedShots = [];
    private float boltLifeTime;
    private float firstBoltEndTime;

    /// <summary>The first bolt of a shot is seen.</summary>
    public bool IsFiring => TimeManager.TimeSinceLevelLoaded < firstBoltEndTime;

    public void fire(AttackableTarget primaryTarget)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        var shot = unusedShots.TryPop(out var unused) ? unused : new();
        findTargets(primaryTarget.Position, maximumChainedDistance);
        shot.Tree.build(primaryTarget, candidates);
        candidates.Clear();
        shot.HitTime = now + SecondsBetweenJumps;
        shots.Add(shot);
        firstBoltEndTime = now + boltLifeTime;
        playFireAudioClip(loopClip: false, 0);
        showBolt(Position, primaryTarget, primaryTarget);
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        forgetShots();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<TowerLightningGunAttackingState>();

    protected override void onCreated()
    {
        base.onCreated();
        boltLifeTime = lightningFiringEffectTemplate.Template!.read<LightningFiringEffect>()!.BoltLifeTime;
    }

    protected override void onFrame()
    {
        // Backwards, as those that are over leave the list.
        for (var i = shots.Count - 1; i >= 0; i--)
        {
            var shot = shots[i];
            advance(shot);
            if (!shot.IsOver) continue;
            shots.RemoveAt(i);
            recycle(shot);
        }
    }

    protected override void onDisabled() => forgetShots();

    private void advance(ChainLightning shot)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        if (now < shot.HitTime) return;
        if (!shot.HasHit)
        {
            shot.HasHit = true;
            goOn(shot, shot.Tree.RootNode, hit(shot.Tree.RootNode, 1));
        }

        while (shot.Jumps.TryPeek(out var jump) && jump.Time <= now)
        {
            shot.Jumps.Dequeue();
            strikeAllBelow(shot, jump);
        }
    }

    /// <summary>They share the power; what the lightning does behind one of them takes nothing from the next.</summary>
    private void strikeAllBelow(ChainLightning shot, ChainJump jump)
    {
        var power = jump.Power;
        var hasJumped = false;
        foreach (var node in jump.From.Children)
        {
            if (power < LeastPower) break;
            if (isObstructed(jump.From.BestPosition, node.BestPosition)) continue;
            hasJumped = true;
            showBolt(jump.From.BoltEnd, node.BoltEnd, node.Target);
            if (node.IsTargetAlive) node.Target.HealthBar.show(periodInSeconds: 1, fadeInTime: 0.25f);
            power = hit(node, power);
            goOn(shot, node, power);
        }

        if (hasJumped) jumpAudio?.playRandom(SceneObject);
    }

    private static void goOn(ChainLightning shot, SpatialTreeNode node, float power)
    {
        if (power > LeastPower && node.Children.Count > 0)
            shot.Jumps.Enqueue(new(node, power, TimeManager.TimeSinceLevelLoaded + SecondsBetweenJumps));
    }

    /// <summary>Returns the power that is left. The dead use up none.</summary>
    private float hit(SpatialTreeNode node, float power)
    {
        if (!node.IsTargetAlive) return power;
        var target = node.Target;
        var damage = getDamageToApply(target);
        var needed = MathF.Min(target.Health / damage, 1);
        if (needed > power) damage *= power / needed;
        target.applyDamage(damage, this, boltLifeTime, doShowHealthBar: false);
        if (surfaceDischargeTemplate is { } discharge && target.IsVisibleToCamera)
            ResourceManager.Instance.loadInstance(discharge, target.Position)?.apply(target, boltLifeTime * 1.5f);
        return MathF.Max(power - needed, 0);
    }

    /// <summary>Nothing when neither end is in view.</summary>
    private void showBolt(LightningNode from, LightningNode to, AttackableTarget target)
    {
        if (FiringUnit!.IsVisible || target.IsVisibleToCamera)
            ResourceManager.Instance.loadInstance(lightningFiringEffectTemplate, Position)?.apply(from, to);
    }

    private static bool isObstructed(Vector3 from, Vector3 to) =>
        Physics.rayCast(from, to - from, Vector3.Distance(from, to), Layers.mask(GlobalLayers.obstruction), out _);

    /// <summary>Fills the list of candidates.</summary>
    private static void findTargets(Vector3 centre, float radius)
    {
        var colliders = found.AsSpan(0, Physics.overlapSphere(centre, radius, Layers.mask(GlobalLayers.enemyUnit), found));
        foreach (var collider in colliders)
            if (collider.getComponent<AttackableTarget>() is { CanBeAttacked: true } target) candidates.Add(target);

        // Else they would keep a battlefield in memory that was left long ago.
        colliders.Clear();
    }

    private void forgetShots()
    {
        foreach (var shot in shots) recycle(shot);
        shots.Clear();
        firstBoltEndTime = 0;
        endBall();
    }

    private void recycle(ChainLightning shot)
    {
        shot.clear();
        unusedShots.Push(shot);
    }
}
