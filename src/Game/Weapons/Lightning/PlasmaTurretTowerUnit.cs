/*
 * Runs the two special attacks of a lightning tower and tints the light of its current weapon
 * meanwhile. The attack at a place sets up a charging state and hands it to SpecialAttack, whose
 * callbacks tint the light when charging starts and restore it on exit; the other swaps weapons
 * and restores the light when its time is up. Both share one remembered light and its former
 * colour, so one tint at most is kept track of.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Strikes with lightning. Its special attack is a ball of lightning at a place, or a second weapon that takes over for a time.
/// The light on the gun has a colour of its own meanwhile.
/// </summary>
public sealed class PlasmaTurretTowerUnit : TowerUnit
{
    private const float BallChargeTime = 1;

    /// <summary>
    /// The delegates are made once and handed out again with each attack.
    /// </summary>
    private readonly Action onBallChargeStartAction;
    private readonly Action<CompletionStatus> onBallAttackExitAction;
    private readonly Action restoreChargeColourAction;
    private TowerChargeSpriteAnimationController? tintedCharge;
    private Colour chargeSpriteColourToRestore;

    public PlasmaTurretTowerUnit()
    {
        onBallChargeStartAction = onBallChargeStart;
        onBallAttackExitAction = onBallAttackExit;
        restoreChargeColourAction = restoreChargeColour;
    }

    /// <summary>Each weapon has its own.</summary>
    private TowerChargeSpriteAnimationController? Charge =>
        CurrentPrimaryWeapon?.SceneObject.getComponentInChildren<TowerChargeSpriteAnimationController>(includeInactive: false);

    /// <summary>A ball of lightning.</summary>
    public override bool attackSpecial(Vector3 attackPosition)
    {
        if (!base.attackSpecial(attackPosition)) return false;
        var attack = UnitPrimaryStateManager!.getStateInstance<TowerLightningSpecialAttackingState>()
            .withChargeAttributes(BallChargeTime, onBallChargeStartAction);
        attack.withLocation(attackPosition).withWeapon(CurrentPrimaryWeapon!);
        attack.OnStateExitCallback.add(onBallAttackExitAction);
        SpecialAttack.execute(attack);
        return true;
    }

    /// <summary>Overcharge, for a time.</summary>
    public override bool attackSpecial()
    {
        if (!base.attackSpecial()) return false;
        // The swap has to come before the tint, as Charge looks the light up on the current
        // weapon.
        SpecialAttack.swapWeapons(doBoostRange: true);
        tintCharge();
        SpecialAttack.endAfterItsTime(restoreChargeColourAction);
        return true;
    }

    public override void onRelease()
    {
        base.onRelease();
        // The tower may be released in the middle of an attack, and the light must not keep the
        // tint.
        restoreChargeColour();
    }

    private void onBallChargeStart()
    {
        tintCharge();
        if (Charge is not { } charge) return;
        // The same time as the attacking state was given, so that light and attack charge alike.
        charge.WeaponChargeTime = BallChargeTime;
        charge.onAttackingChange(true);
    }

    private void onBallAttackExit(CompletionStatus status)
    {
        // An interrupted attack leaves the light as it is; the next tintCharge that finds a light,
        // or onRelease, restores its colour.
        if (status == CompletionStatus.Interrupted) return;
        restoreChargeColour();
        if (Charge is not { } charge) return;
        charge.onCurrentPrimaryWeaponChange(CurrentPrimaryWeapon);
        charge.onAttackingChange(false);
    }

    private void tintCharge()
    {
        if (SpecialAbility is not { TintColour: { HasValue: true } tint } || Charge is not { SpriteRenderer: { } light } charge) return;
        // Restores first, since a light that is still tinted would otherwise have its tint saved
        // as the colour to go back to.
        restoreChargeColour();
        (tintedCharge, chargeSpriteColourToRestore) = (charge, light.Colour);
        light.Colour = tint.Value;
    }

    private void restoreChargeColour()
    {
        // Goes by the remembered light, as the current weapon may be another by now. Forgetting it
        // afterwards makes further calls do nothing.
        tintedCharge?.SpriteRenderer?.Colour = chargeSpriteColourToRestore;
        tintedCharge = null;
    }
}
