/*
 * Follows the animation state for dying: its start leaves the stain and, for a boss, begins the
 * death throes; its end leaves a corpse with the last picture. These are separate instances, so
 * they can outlast the enemy.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What is left of an enemy: a stain where it was hit last, and its body for a while.</summary>
internal sealed class AlienRemains : CompRefEnhancedBehaviour
{
    public float Altitude { get; set; }

    public bool IsBoss { get; set; }

    /// <summary>
    /// Registers at creation and not in onEnabled, or an enemy used again would leave one more
    /// stain each time.
    /// </summary>
    protected override void onCreated()
    {
        base.onCreated();
        UnitAnimationManager!.getAnimationStateStartCallback(AnimatorStateTags.Dying).add(leaveStain);
        UnitAnimationManager.getAnimationStateExitCallback(AnimatorStateTags.Dying).add(leaveBody);
    }

    private void leaveStain()
    {
        // Stands before the check of visibility, as the throes may also lead the view to the end
        // of the mission.
        if (IsBoss) ResourceManager.Instance.loadInstance(DeathThroes.Template, Position).getComponent<DeathThroes>()!.begin();
        if (Unit!.IsVisible) ResourceManager.Instance.loadInstance(BattleEffects.Splat, SceneManager.Instance.getClosestPointOnGround(Position));
    }

    private void leaveBody()
    {
        if (!Unit!.IsVisible) return;
        var body = ResourceManager.Instance.loadInstance(EnemyBuilder.Corpse, Position).getComponent<Corpse>()!;
        body.show(getComponent<SpriteRenderer>()!, Altitude);
    }
}
