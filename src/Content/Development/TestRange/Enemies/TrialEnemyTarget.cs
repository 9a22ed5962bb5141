namespace Redoubt.Content;

/// <summary>An enemy as a target, which counts for the score.</summary>
internal sealed class TrialEnemyTarget : TargetOfPlayerUnit
{
    private PathFollowData? place;

    public override float Health
    {
        get => base.Health;
        protected set
        {
            var lost = base.Health - value;
            base.Health = value;
            if (lost > 0) GlobalManagerRegistry.getManager<BattleScore>()?.Damage += lost;
        }
    }

    protected override float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr)
    {
        place ??= getComponent<PathFollowData>();
        if (place?.Path is not { } path || Unit is not { } unit) return 0;
        return returnDistanceSqr
            ? path.getRemainingDistanceSqrAlongPath(unit.PositionOnPath, place.CurrentIndexOfPath)
            : path.getRemainingDistanceAlongPath(unit.PositionOnPath, place.CurrentIndexOfPath);
    }

    protected override void onDie(DeathEffectBundle? deathEffectBundle, bool applyCredit)
    {
        GlobalManagerRegistry.getManager<BattleScore>()!.Kills++;
        if (IsVisibleToCamera) ResourceManager.loadInstance(BattleEffects.Splat, SceneManager.getClosestPointOnGround(Position));
        base.onDie(deathEffectBundle, applyCredit);
    }
}
