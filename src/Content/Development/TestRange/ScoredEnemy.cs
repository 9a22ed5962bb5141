/*
 * Listens to the target's health fraction and books each drop as damage, and a drop to zero as a
 * kill.
 */
namespace Redoubt.Content;

/// <summary>Counts what an enemy loses, and its death.</summary>
internal sealed class ScoredEnemy : CompRefEnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        AttackableTarget!.OnHealthFractionChangedCallback.add(count);
    }

    private void count(float oldFraction, float newFraction)
    {
        if (newFraction >= oldFraction || BattleScore.IfPresent is not { } score) return;
        // From 0.75 to 0.5 of 200 health is 50 damage.
        score.Damage += (oldFraction - newFraction) * AttackableTarget!.FullHealthValue;
        if (newFraction == 0) score.Kills++;
    }
}
