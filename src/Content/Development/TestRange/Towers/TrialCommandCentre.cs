namespace Redoubt.Content;

/// <summary>The command centre mends itself and never quite falls, so that the trial goes on.</summary>
internal sealed class TrialCommandCentre : TrialBuilding
{
    public float RegenerationPerSecond { get; set; } = 0.09f;

    protected override void onFrame()
    {
        if (AttackableTarget is { HealthFraction: < 1 } target && TimeManager.DeltaTime > 0)
            target.regenerateHealth(RegenerationPerSecond * TimeManager.DeltaTime);
    }
}
