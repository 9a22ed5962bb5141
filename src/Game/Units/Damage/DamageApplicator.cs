namespace Redoubt;

/// <summary>
/// How one weapon burns one target: at the full rate inside its volumes, for a while after the last of them was left,
/// and then less and less.
/// </summary>
internal struct DamageApplicator(Weapon? weapon)
{
    private float entryTime;
    private float reductionStartTime;
    private float reductionPerSecond;
    private int volumes;

    public Weapon? Weapon { get; } = weapon;

    /// <summary>Health a second, now.</summary>
    public float DamageToApplyPerSecond { get; private set; }

    /// <summary>Health a second, before the burn began to fade.</summary>
    public float OriginalDamageToApplyPerSecond { get; private set; }

    public readonly bool IsBurntOut => volumes == 0 && DamageToApplyPerSecond == 0;

    public void onEnterDamageVolume(float damagePerSecond)
    {
        // What was left of an earlier burn ends with the new one.
        OriginalDamageToApplyPerSecond = volumes == 0 ? damagePerSecond : OriginalDamageToApplyPerSecond + damagePerSecond;
        DamageToApplyPerSecond = OriginalDamageToApplyPerSecond;
        volumes++;
        entryTime = TimeManager.TimeSinceLevelLoaded;
    }

    /// <param name="damagePerSecond">What the volume was entered with.</param>
    /// <param name="timeToReduceDamageToZero">The seconds in which the burn fades.</param>
    /// <param name="extraBurnTimeFraction">Of the time spent inside; so long the burn goes on before it fades.</param>
    public void onExitDamageVolume(float damagePerSecond, float timeToReduceDamageToZero, float extraBurnTimeFraction)
    {
        volumes--;
        if (volumes > 0)
        {
            OriginalDamageToApplyPerSecond = MathF.Max(OriginalDamageToApplyPerSecond - damagePerSecond, 0);
            DamageToApplyPerSecond = OriginalDamageToApplyPerSecond;
            return;
        }

        var now = TimeManager.TimeSinceLevelLoaded;
        reductionStartTime = now + (now - entryTime) * extraBurnTimeFraction;
        if (timeToReduceDamageToZero > 0) reductionPerSecond = DamageToApplyPerSecond / timeToReduceDamageToZero;
        else DamageToApplyPerSecond = 0;
    }

    public void update(float deltaTime)
    {
        if (volumes == 0 && TimeManager.TimeSinceLevelLoaded >= reductionStartTime)
            DamageToApplyPerSecond = MathF.Max(DamageToApplyPerSecond - reductionPerSecond * deltaTime, 0);
    }
}
