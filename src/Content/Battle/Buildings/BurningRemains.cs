using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Fire and smoke on a platform whose tower was destroyed, until the next one is ordered: no loss goes unseen.</summary>
internal sealed class BurningRemains : CompRefEnhancedBehaviour
{
    /// <summary>For the last particles to fade.</summary>
    private const float LongestLife = 3;

    private ParticleSystemController? fire;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        getComponent<TowerPlatform>()!.OnTowerChangeCallback.add(onTowerChange);
    }

    private void onTowerChange(TowerUnit? old, TowerUnit? next)
    {
        if (next is null && old?.AttackableTarget is { Health: <= 0 }) burn();
        else if (next is not null) goOut();
    }

    private void burn()
    {
        goOut();
        // It hides that the tower is gone at once.
        this.explode(BattleEffects.TowerExplodes, new(0, 0.35f, 0));
        fire = ResourceManager.Instance.loadInstance(BattleEffects.DamageSmoke, Position).getRequiredComponent<ParticleSystemController>();
        fire.play();
        getComponent<TowerPlatform>()!.OnUpgradeRequestedCallback.add(goOut);
    }

    private void goOut()
    {
        if (fire is null) return;
        fire.stop();
        ResourceManager.Instance.release(fire.SceneObject, LongestLife);
        fire = null;
    }
}
