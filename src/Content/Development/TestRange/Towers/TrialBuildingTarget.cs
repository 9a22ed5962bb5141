namespace Redoubt.Content;

internal sealed class TrialBuildingTarget : TargetOfEnemyUnit
{
    /// <summary>Heard now and then while it is attacked.</summary>
    public Audio? HitAudio { get; set; }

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
            if (lost <= 0) return;
            GlobalManagerRegistry.getManager<BattleScore>()?.Losses += lost;
            HitAudio?.playRandom(SceneObject);
        }
    }
}
