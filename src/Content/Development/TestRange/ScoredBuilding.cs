namespace Redoubt.Content;

/// <summary>Counts what a building of the player's loses.</summary>
internal sealed class ScoredBuilding : CompRefEnhancedBehaviour
{
    /// <summary>With no more health than this nothing hurts it.</summary>
    public float LeastHealth { get; set; }

    protected override void onCreated()
    {
        base.onCreated();
        var target = (TargetOfEnemyUnit)AttackableTarget!;
        target.OnHealthChange.add(change =>
        {
            if (change < 0) BattleScore.IfPresent?.Losses -= change;
            if (LeastHealth > 0) target.IsShielded = target.Health <= LeastHealth;
        });
    }
}
