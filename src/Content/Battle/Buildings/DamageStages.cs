using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Smoke and fire on a building, more of them the less health it has.</summary>
internal sealed class DamageStages : CompRefEnhancedBehaviour
{
    /// <summary>For the last particles to fade.</summary>
    private const float LongestLife = 3;

    /// <summary>So much health must come back before a stage ends, so that none flickers.</summary>
    private const float Recovery = 0.05f;

    private ParticleSystemController?[] playing = [];
    private AttackableTarget? target;

    /// <summary>Places are to the building's right, up and front.</summary>
    public (float BelowHealth, Template Particles, Vector3 Place)[] Stages { get; set; } = [];

    public override void onRelease()
    {
        base.onRelease();
        for (var i = 0; i < playing.Length; i++) end(i);
    }

    protected override void onCreated()
    {
        base.onCreated();
        playing = new ParticleSystemController?[Stages.Length];
        target = getComponent<AttackableTarget>();
    }

    protected override void onFrame()
    {
        if (target is null || IsInCacheOrIsBeingPreparedForCached) return;
        for (var i = 0; i < Stages.Length; i++)
        {
            if (playing[i] is null && target.HealthFraction < Stages[i].BelowHealth) begin(i);
            else if (playing[i] is not null && target.HealthFraction > Stages[i].BelowHealth + Recovery) end(i);
        }
    }

    private void begin(int stage)
    {
        var (_, particles, place) = Stages[stage];
        // In front of the building's picture.
        playing[stage] = ResourceManager.Instance.loadInstance(particles, Position + BattleGround.offset(place, 0) - Vector3.UnitZ)
            .getRequiredComponent<ParticleSystemController>();
        playing[stage]!.play();
    }

    private void end(int stage)
    {
        if (playing[stage] is not { } particles) return;
        playing[stage] = null;
        particles.stop();
        ResourceManager.Instance.release(particles.SceneObject, LongestLife);
    }
}
