/*
 * Adds what an enemy loses in health to the battle score's damage, and its death to the kills,
 * before the base class handles the death.
 */
namespace Redoubt.Content;

/// <summary>An enemy as a target, which counts for the score.</summary>
internal sealed class TrialEnemyTarget : TargetOfPlayerUnit
{
    public override float Health
    {
        get => base.Health;
        protected set
        {
            // Worked out before the base value changes; healing makes it negative and isn't
            // counted.
            var lost = base.Health - value;
            base.Health = value;
            if (lost > 0) GlobalManagerRegistry.getManager<BattleScore>()?.Damage += lost;
        }
    }

    protected override void onDie(DeathEffectBundle? deathEffectBundle, bool applyCredit)
    {
        GlobalManagerRegistry.getManager<BattleScore>()!.Kills++;
        if (IsVisibleToCamera) ResourceManager.loadInstance(BattleEffects.Splat, SceneManager.getClosestPointOnGround(Position));
        base.onDie(deathEffectBundle, applyCredit);
    }
}
