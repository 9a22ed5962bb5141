/*
 * Follows one enemy's health live and slides away when it can no longer be attacked. Filling the
 * box drops the previous enemy, subscribes to the new one and writes the texts; later changes of
 * health rewrite only the health text. The subscriptions last until the box is filled again or
 * disabled, so it still follows the enemy while sliding out.
 */
using System.Globalization;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells about one enemy as long as it can be attacked.</summary>
public sealed class EnemyInfoBox : UnitInfoBox<UnitInfo>
{
    private const float SlideTime = 0.5f;

    public TextLabel healthPointsText = null!;

    /// <summary>How much more health it has than its kind had in the first wave.</summary>
    public TextLabel toughnessText = null!;

    public TextLabel armourText = null!;
    public TextLabel speedText = null!;

    /// <summary>
    /// Kept in fields so that remove gets the same delegate that add got.
    /// </summary>
    private readonly Action<float, float> onHealthFractionChangedAction;
    private readonly Action<AttackableTarget> onEnemyCanNoLongerBeAttackedAction;
    private AttackableTarget? attackableTarget;

    public EnemyInfoBox()
    {
        onHealthFractionChangedAction = (_, fraction) => showHealth(fraction);
        onEnemyCanNoLongerBeAttackedAction = _ => hide(SlideTime);
    }

    protected override void populateInfo(UnitInfo info, Unit? unit)
    {
        base.populateInfo(info, unit);
        forgetEnemy();
        if (unit?.AttackableTarget is not { } target) return;
        // Set before showHealth, which reads it without a null check.
        attackableTarget = target;
        target.OnHealthFractionChangedCallback.add(onHealthFractionChangedAction);
        target.registerOnTargetCanNoLongerBeAttackedCallback(onEnemyCanNoLongerBeAttackedAction);
        showHealth(target.HealthFraction);
        // A toughness of 1.25 gives 0.25 and reads "+25% health since wave 1"; 1 or less leaves
        // the text empty. Other kinds of target count as 1.
        var growth = ((target as TargetOfPlayerUnit)?.Toughness ?? 1) - 1;
        toughnessText.Text = growth > 0 ? string.Create(CultureInfo.InvariantCulture, $"+{100 * growth:0}% health since wave 1") : "";
        armourText.Text = ArmourClassHelper.getDescriptionUpperCase(target.ArmourClass);
        speedText.Text = EnemySpeedToDescMapper.getDescriptionUpperCase((unit as DynamicOffensiveUnit)?.MaxSpeed ?? 0);
    }

    protected override void onDisabled() => forgetEnemy();

    private void showHealth(float fraction)
    {
        var full = attackableTarget!.FullHealthValue;
        // The casts cut off fractions: 50 points at 0.01 read "0/50".
        healthPointsText.set($"{(int)(full * fraction)}/{(int)full}");
    }

    private void forgetEnemy()
    {
        attackableTarget?.OnHealthFractionChangedCallback.remove(onHealthFractionChangedAction);
        attackableTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(onEnemyCanNoLongerBeAttackedAction);
        attackableTarget = null;
    }
}
