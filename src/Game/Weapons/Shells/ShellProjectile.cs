using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Hurts every enemy near the place where it lands, those at the rim by half.</summary>
public sealed class ShellProjectile : Projectile
{
    /// <summary>For its trail and its sound to fade.</summary>
    private const float TimeAfterImpact = 1;

    private static readonly Collider[] struck = new Collider[64];

    public float BlastRadius { get; set; }

    /// <summary>Carries an <see cref="ImpactEffect"/>.</summary>
    public Template? Impact { get; set; }

    protected override void onImpact()
    {
        base.onImpact();
        getComponent<TrailRendererController>()?.fadeOut(0.12f);
        hurtAll();
        if (Impact is not null)
        {
            // In front of those that it hits.
            var impact = ResourceManager.loadInstance(Impact, Position - Vector3.UnitZ * 0.5f).getComponent<ImpactEffect>()!;
            impact.onImpact();
            ResourceManager.release(impact.SceneObject, impact.Duration);
        }

        ResourceManager.release(SceneObject, TimeAfterImpact);
    }

    private void hurtAll()
    {
        var count = Physics.overlapSphere(Position, BlastRadius, Layers.mask(GlobalLayers.enemyUnit), struck);
        foreach (var collider in struck.AsSpan(0, count))
        {
            if (collider.getComponent<AttackableTarget>() is not { CanBeAttacked: true } target) continue;
            var nearness = 1 - 0.5f * MathF.Min(1, Vector3.Distance(Position, target.Position) / BlastRadius);
            target.applyDamage(ParentWeapon!.getDamageToApply(target) * nearness, ParentWeapon, applyCreditsIfKilled: true, doShowHealthBar: true);
        }

        // Else the list would keep a battlefield in memory that was left long ago.
        Array.Clear(struck);
    }
}
