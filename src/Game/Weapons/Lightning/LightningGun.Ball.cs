using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class LightningGun
{
    private const float BallReach = 5;
    private const int FewestBranches = 5;

    /// <summary>From the tower to the ball. It lasts longer than the branches, which end together with it.</summary>
    public TemplateDesc<LightningFiringEffect>? specialAttackLightningTrunkEffectTemplate;

    /// <summary>From the ball to each of its victims.</summary>
    public TemplateDesc<LightningFiringEffect>? specialAttackLightningBranchEffectTemplate;

    public TemplateDesc<PlasmaLightningBallController>? specialAttackLightningBallTemplate;

    private PlasmaLightningBallController? ball;
    private LightningFiringEffect? trunk;
    private int trunkGeneration;
    private Action? onBallOver;

    public Audio? SpecialAttackChargeAudio { get; set; }

    public Audio? SpecialAttackFireAudio { get; set; }

    /// <summary>Throws a ball of lightning, which strikes everybody around it with the weapon's full damage.</summary>
    /// <param name="onComplete">Called once, also when the weapon is taken away meanwhile.</param>
    public void fireSpecial(Vector3 lightningBallCentre, Action onComplete)
    {
        if (specialAttackLightningTrunkEffectTemplate is not { } trunkTemplate || specialAttackLightningBranchEffectTemplate is not { } branch
            || specialAttackLightningBallTemplate is not { } ballTemplate)
        {
            logError("Cannot throw a ball of lightning without the effects for it");
            onComplete();
            return;
        }

        endBall();
        onBallOver = onComplete;
        trunk = ResourceManager.Instance.loadInstance(trunkTemplate, Position)!;
        trunkGeneration = trunk.Generation;
        trunk.apply(Position, lightningBallCentre);
        ball = ResourceManager.Instance.loadInstance(ballTemplate, lightningBallCentre)!;
        ball.initialise();
        startRoutine(runBall(lightningBallCentre, trunk.BoltLifeTime, branch));
    }

    private IEnumerator<Wait?> runBall(Vector3 centre, float trunkTime, TemplateDesc<LightningFiringEffect> branch)
    {
        var thrown = ball;
        var branchTime = branch.Template!.read<LightningFiringEffect>()!.BoltLifeTime;
        if (trunkTime > branchTime) yield return Yielders.getWaitScaled(trunkTime - branchTime);
        if (ball != thrown) yield break;
        strikeAround(centre, branch);
        yield return Yielders.getWaitScaled(branchTime);
        if (ball == thrown) endBall();
    }

    private void strikeAround(Vector3 centre, TemplateDesc<LightningFiringEffect> branch)
    {
        findTargets(centre, BallReach);
        // A death may bring on other shots, which look for targets of their own.
        AttackableTarget[] victims = [.. candidates];
        candidates.Clear();
        foreach (var victim in victims)
        {
            addBranch(victim);
            victim.Attackers.onAttackStart(FiringUnit!, doShowHealthBar: true);
            victim.applyDamage(getDamageToApply(victim), applyCreditsIfKilled: true, showHealthBar: false);
            victim.Attackers.onAttackEnd(hideHealthBarDelay: 1);
        }

        for (var i = victims.Length; i < FewestBranches; i++)
        {
            var random = GameRandom.Looks;
            var way = SceneManager.Instance.getLookVectorFromAngleAroundYAxis(random.NextSingle() * 360);
            addBranch(centre + way * (BallReach * (0.3f + 0.7f * random.NextSingle())));
        }

        void addBranch(LightningNode end) => ResourceManager.Instance.loadInstance(branch, centre)?.apply(centre, end);
    }

    private void endBall()
    {
        if (ball is null) return;
        ResourceManager.IfPresent?.release(ball.SceneObject);
        ball = null;
        // It has gone by itself, unless the weapon is taken away.
        if (trunk is { IsInCacheOrIsBeingPreparedForCached: false } && trunk.Generation == trunkGeneration)
            ResourceManager.IfPresent?.release(trunk.SceneObject);
        var onOver = onBallOver;
        onBallOver = null;
        onOver?.Invoke();
    }
}
