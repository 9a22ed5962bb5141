namespace Redoubt;

/// <summary>A target on the player's side.</summary>
public sealed class TargetOfEnemyUnit : AttackableTarget
{
    /// <summary>Called with the new health minus the old one, when they differ.</summary>
    public Callback<float> OnHealthChange { get; } = new();

    /// <summary>The health bars of the player's units never wait.</summary>
    public override bool IsVisibleToCamera => true;

    public override float Health
    {
        get => base.Health;
        protected set
        {
            var old = base.Health;
            base.Health = value;
            if (base.Health != old) OnHealthChange.invoke(base.Health - old);
        }
    }

    protected override float getHealthCoefficient() => DifficultyManager.IfPresent?.getPlayerHealthCoefficient() ?? 1;
}
