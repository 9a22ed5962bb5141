namespace Redoubt;

/// <summary>Ties its owner to its targets with lightning that is renewed for as long as the attack lasts.</summary>
public sealed class ThinkerLightningWeapon : AnimationDrivenWeapon
{
    /// <summary>The part of a bolt's life after which the next one takes over.</summary>
    private const float RenewalPart = 0.55f;

    /// <summary>Seconds in which a target feels what is coming.</summary>
    public const float WarningTime = 1;

    /// <summary>Reaches for the target during the warning.</summary>
    public TemplateDesc<LightningFiringEffect>? warningBoltTemplate;

    public TemplateDesc<LightningFiringEffect>? lightningBoltTemplate;

    /// <summary>On silenced targets.</summary>
    public TemplateDesc<ElectricalSurfaceDischarge>? electricalSurfaceDischargeTemplate;

    private readonly List<AttackableTarget> tiedTargets = [];
    private float nextBoltTime;
    private bool isPaused;

    public override DamageType DamageType => DamageType.Continuous;

    /// <summary>The hum begins, and a first feeler reaches for the target.</summary>
    public void warn(AttackableTarget target)
    {
        playFireAudioClip(loopClip: true, 0);
        show(warningBoltTemplate, target);
    }

    public void startLightningEffect(AttackableTarget target)
    {
        tiedTargets.Add(target);
        nextBoltTime = 0;
    }

    public void stopLightningEffect(AttackableTarget target) => tiedTargets.Remove(target);

    public void pause()
    {
        isPaused = true;
        pauseFireAudioClip();
    }

    public void resume()
    {
        isPaused = false;
        unPauseFireAudioClip();
    }

    public override void onAttackSequenceEnd()
    {
        base.onAttackSequenceEnd();
        tiedTargets.Clear();
        isPaused = false;
        stopFireAudioClip();
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        onAttackSequenceEnd();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<ThinkerAttackingState>();

    protected override void onFrame()
    {
        // The attack goes on until the body has dissolved.
        if (tiedTargets.Count > 0 && FiringUnit?.AttackableTarget is { Health: <= 0 }) onAttackSequenceEnd();
        if (tiedTargets.Count == 0 || isPaused || TimeManager.TimeSinceLevelLoaded < nextBoltTime) return;
        var life = lightningBoltTemplate?.Template?.read<LightningFiringEffect>()?.BoltLifeTime ?? 1;
        nextBoltTime = TimeManager.TimeSinceLevelLoaded + life * RenewalPart;
        foreach (var target in tiedTargets)
        {
            show(lightningBoltTemplate, target);
            if (target.CanBeSuppressed && electricalSurfaceDischargeTemplate is { } discharge)
                ResourceManager.Instance.loadInstance(discharge, target.Position)?.apply(target, life);
        }
    }

    private void show(TemplateDesc<LightningFiringEffect>? bolt, AttackableTarget target)
    {
        if (bolt is not null) ResourceManager.Instance.loadInstance(bolt, Position)?.apply(this, target);
    }
}
