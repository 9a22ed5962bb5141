using System.Numerics;

namespace Redoubt;

public abstract partial class AttackableTarget
{
    private DamageOverPeriod? damageOverPeriod;

    /// <summary>
    /// Applies damage at once; negative damage heals. True when it killed the target. The weapon, if there is one, shows
    /// the hit.
    /// </summary>
    public bool applyDamage(float damage, Weapon? weaponApplyingDamage, bool applyCreditsIfKilled, bool doShowHealthBar)
    {
        if (!CanBeAttacked || Health == 0) return false;
        Health -= damage;
        if (doShowHealthBar) showHealthBar(FadeTime);
        if (dieWithoutHealth(weaponApplyingDamage, applyCreditsIfKilled)) return true;
        applyImpactEffect(weaponApplyingDamage);
        return false;
    }

    public bool applyDamage(float damage, bool applyCreditsIfKilled, bool showHealthBar) =>
        applyDamage(damage, null, applyCreditsIfKilled, showHealthBar);

    /// <summary>Spreads the damage evenly over the seconds to come.</summary>
    public void applyDamage(float damage, Weapon? weaponApplyingDamage, float periodOverWhichToApplyDamage, bool doShowHealthBar)
    {
        if (!CanBeAttacked) return;
        if (doShowHealthBar) showHealthBar(FadeTime);
        if (damage <= 0) return;
        damageOverPeriod ??= SceneObject.add<DamageOverPeriod>();
        damageOverPeriod.add(this, damage, weaponApplyingDamage, periodOverWhichToApplyDamage);
    }

    /// <summary>One frame's part of damage that is spread over time. Whether it killed the target.</summary>
    internal bool applyPartOfDamage(float damage, Weapon? weapon, bool isFirst)
    {
        Health -= damage;
        if (dieWithoutHealth(weapon, applyCredit: true)) return true;
        if (isFirst) applyImpactEffect(weapon);
        return false;
    }

    private bool dieWithoutHealth(Weapon? weapon, bool applyCredit)
    {
        if (Health > 0) return false;
        var deathEffect = weapon?.getDeathEffectBundleInstance(Position - Vector3.UnitZ, this);
        hideHealthBar(deathEffect is null ? FadeTime : 0, FadeTime);
        onDie(deathEffect, applyCredit);
        if (deathEffect is null) applyImpactEffect(weapon);
        return true;
    }

    private void applyImpactEffect(Weapon? weapon)
    {
        if (IsVisibleToCamera)
            weapon?.getImpactEffectBundleInstance()?.apply(SceneObject, automaticallyReleaseOnCompletion: true);
    }
}
