namespace Redoubt;

/// <summary>An enemy as a target.</summary>
public partial class TargetOfPlayerUnit : AttackableTarget
{
    /// <summary>By this the authored health is multiplied.</summary>
    public float enemyHealthCoefficient = 1;

    protected override float getHealthCoefficient() => enemyHealthCoefficient;
}
