using Redoubt.Engine;

namespace Redoubt;

/// <summary>The side of an enemy that can be hurt. Its death pays the player.</summary>
public sealed partial class TargetOfPlayerUnit : AttackableTarget
{
    private const float CreditsHeight = 0.5f;

    /// <summary>Floats up where the enemy died.</summary>
    public TemplateDesc<DeathCredits>? deathCreditsVisualisationTemplate;

    public bool doApplyDeathSpecialEffects = true;

    private EnemyUnit? enemyUnit;
    private PathFollowData? pathFollowData;

    public int DeathCredits { get; set; }

    /// <summary>What its health is multiplied by because it has come with a later wave.</summary>
    public float Toughness { get; private set; } = 1;

    /// <summary>
    /// Kills after scaled seconds, without credits. Also one that is out of reach, such as a sleeper or a traveller between
    /// two gates: nobody else could end it.
    /// </summary>
    public void kill(float delay)
    {
        if (delay > 0) startRoutine(killLater(delay));
        else killNow();
    }

    /// <summary>Writes into the enemy's entry of the tactical database what the player shall know of this target.</summary>
    public void describe(EnemyInfo info)
    {
        info.ArmourDesc = ArmourClassHelper.getDescriptionUpperCase(ArmourClass);
        info.Health = (int)baseHealth;
    }

    /// <summary>At its arrival. When it can first be attacked, the next wave may have begun, which is tougher.</summary>
    public void takeHealthOfWave()
    {
        Toughness = EnemyWaveSpawnManager.IfPresent?.Toughness ?? 1;
        setMaxHealth(baseHealth);
    }

    protected override void onCreated()
    {
        base.onCreated();
        enemyUnit = getComponent<EnemyUnit>();
    }

    protected override float getHealthCoefficient() =>
        (DifficultyManager.IfPresent?.getEnemyHealthCoefficient() ?? 1) * Toughness;

    protected override float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr)
    {
        pathFollowData ??= getComponent<PathFollowData>();
        if (pathFollowData?.Path is not { } path || Unit is not { } unit) return 0;
        return returnDistanceSqr
            ? path.getRemainingDistanceSqrAlongPath(unit.PositionOnPath, pathFollowData.CurrentIndexOfPath)
            : path.getRemainingDistanceAlongPath(unit.PositionOnPath, pathFollowData.CurrentIndexOfPath);
    }

    protected override void onDie(DeathEffectBundle? deathEffectBundle, bool applyCredit)
    {
        if (!doApplyDeathSpecialEffects && deathEffectBundle is not null)
        {
            ResourceManager.Instance.release(deathEffectBundle.SceneObject);
            deathEffectBundle = null;
        }

        base.onDie(deathEffectBundle, applyCredit);
        enemyUnit?.deselect();
        if (applyCredit) payCredits();
        EnemyUnitManager.IfPresent?.registerDeath(this);
    }

    private void payCredits()
    {
        if (IsVisibleToCamera && deathCreditsVisualisationTemplate is { } template)
            ResourceManager.Instance.loadInstance(template, PositionOnDeath!.Value + SceneManager.Instance.BaseUpVector * CreditsHeight)?.CreditValue = DeathCredits;
        ScoreManager.IfPresent?.onEnemyTargetKilled(this);
    }

    private IEnumerator<Wait?> killLater(float delay)
    {
        yield return Wait.seconds(delay);
        killNow();
    }

    private void killNow()
    {
        if (IsInCacheOrIsBeingPreparedForCached || Health <= 0) return;
        if (!CanBeAttacked) forceCanBeAttacked();
        applyDamage(Health, applyCreditsIfKilled: false, showHealthBar: false);
    }
}
