using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays particles, and returns to the pool by itself when they are over.</summary>
public class ParticleEffect : Effect
{
    private readonly Action onPeriodOverAction;
    private Tween timer;

    public ParticleEffect() => onPeriodOverAction = onPeriodOver;

    public float Duration => Particles.Duration;

    protected ParticleSystemController Particles { get; private set; } = null!;

    /// <summary>The target is needed only by particles that come from a sprite.</summary>
    public override void apply(SceneObject? target)
    {
        if (Particles.IsEmissionSpriteRendererRequired)
        {
            if (target?.getComponentInChildren<SpriteRenderer>(includeInactive: false) is { } sprite)
                Particles.EmissionSpriteRenderer = sprite;
            else
                logError($"Sprite renderere required but not found on children of [{target?.Name}]");
        }

        apply(target, Duration);
    }

    public void apply(SceneObject? target, float lengthOfTime)
    {
        timer.kill();
        Particles.play();
        timer = Tweens.after(lengthOfTime, onPeriodOverAction).boundTo(this);
    }

    public override void onRelease()
    {
        base.onRelease();
        timer.kill();
    }

    protected override void onCreated()
    {
        base.onCreated();
        Particles = getRequiredComponent<ParticleSystemController>();
    }

    protected override void onDisabled()
    {
        var wasPlaying = timer.IsPlaying;
        timer.kill();
        base.onDisabled();
        // The holder is going to the pool, and must not take along what only passes by.
        if (wasPlaying && HasLeftWithHolder && ResourceManager.IfPresent is not null) returnToPool();
    }

    private void onPeriodOver()
    {
        var use = Generation;
        onEffectComplete();
        if (use == Generation) returnToPool();
    }

    private void returnToPool()
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (getComponent<InstanceSerialisationIdentifier>() is not null && getComponent<EffectBundle>() is null)
            ResourceManager.Instance.release(SceneObject);
    }
}
