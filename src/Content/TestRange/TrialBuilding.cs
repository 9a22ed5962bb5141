namespace Redoubt.Content;

/// <summary>Something of the player's side that only stands there.</summary>
internal class TrialBuilding : Unit
{
    public SecondaryLayer Kind { set => SecondaryLayer = value; }
}

/// <summary>The command centre mends itself and never quite falls, so that the trial goes on.</summary>
internal sealed class TrialCommandCentre : TrialBuilding
{
    public float RegenerationPerSecond { get; set; } = 6;

    protected override void onFrame()
    {
        if (AttackableTarget is { HealthFraction: < 1 } target && TimeManager.DeltaTime > 0)
            target.regenerateHealth(RegenerationPerSecond * TimeManager.DeltaTime);
    }
}

internal sealed class TrialBuildingTarget : TargetOfEnemyUnit
{
    /// <summary>Damage takes no more than this.</summary>
    public float LeastHealth { get; set; }

    public override float Health
    {
        get => base.Health;
        protected set
        {
            value = MathF.Max(value, LeastHealth);
            var lost = base.Health - value;
            base.Health = value;
            if (lost > 0) GlobalManagerRegistry.getManager<BattleScore>()?.Losses += lost;
        }
    }
}
