using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What is left of an enemy: a stain where it was hit last, and its body for a while.</summary>
internal sealed class AlienRemains : CompRefEnhancedBehaviour
{
    public float Altitude { get; set; }

    public bool IsBoss { get; set; }

    protected override void onCreated()
    {
        base.onCreated();
        UnitAnimationManager!.registerAnimationStateStartEventListener(AnimatorStateTags.Dying, leaveStain);
        UnitAnimationManager.registerAnimationStateExitEventListener(AnimatorStateTags.Dying, leaveBody);
    }

    private void leaveStain()
    {
        if (IsBoss) ResourceManager.loadInstance(DeathThroes.Template, Position).getComponent<DeathThroes>()!.begin();
        if (Unit!.IsVisible) ResourceManager.loadInstance(BattleEffects.Splat, SceneManager.getClosestPointOnGround(Position));
    }

    private void leaveBody()
    {
        if (!Unit!.IsVisible) return;
        var body = ResourceManager.loadInstance(EnemyBuilder.Corpse, Position).getComponent<Corpse>()!;
        body.show(getComponent<SpriteRenderer>()!, Altitude);
    }
}
