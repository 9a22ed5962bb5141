using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Hurts everybody near the place where it lands.</summary>
internal sealed class TrialShell : Projectile
{
    private const float DeadTime = 1;

    private static readonly Collider[] struck = new Collider[64];

    public float Radius { get; set; } = 0.8f;

    /// <summary>The physics layer of those it hurts.</summary>
    public int VictimLayer { get; set; } = GlobalLayers.enemyUnit;

    public Template? Impact { get; set; }

    /// <summary>A small impact.</summary>
    public Template? Splash { get; set; }

    protected override void onImpact()
    {
        base.onImpact();
        getComponent<TrailRendererController>()?.fadeOut(0.12f);
        var count = Physics.overlapSphere(Position, Radius, Layers.mask(VictimLayer), struck);
        for (var i = 0; i < count; i++)
        {
            if (struck[i].getComponent<AttackableTarget>() is not { CanBeAttacked: true } target) continue;
            var nearness = 1 - 0.5f * MathF.Min(1, Vector3.Distance(Position, target.Position) / Radius);
            target.applyDamage(ParentWeapon!.getDamageToApply(target) * nearness, ParentWeapon, applyCreditsIfKilled: true,
                doShowHealthBar: true);
        }

        // Else the list would keep a battlefield in memory that was left long ago.
        Array.Clear(struck);

        if (Impact is not null)
        {
            // In front of those that it hits.
            var impact = ResourceManager.loadInstance(Impact, Position - Vector3.UnitZ * 0.5f).getComponent<ImpactEffect>()!;
            impact.onImpact();
            ResourceManager.release(impact.SceneObject, impact.Duration);
        }

        if (Splash is not null) TrialEffects.showHit(ResourceManager, Splash, Position - Vector3.UnitZ * 0.5f);
        ResourceManager.release(SceneObject, DeadTime);
    }
}
