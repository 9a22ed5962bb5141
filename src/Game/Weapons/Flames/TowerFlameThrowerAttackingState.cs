/*
 * Keeps the jet burning and aimed for as long as the state lasts. Entering resets the reach, aims,
 * starts the damage and plays the start sound, and each update aims again. The flag is set only
 * when entry gets past the IsCurrent check, so that leaving ends only sounds that were begun.
 */
namespace Redoubt;

/// <summary>The jet burns without a pause, and follows its target meanwhile.</summary>
public sealed class TowerFlameThrowerAttackingState : TowerPrimaryAttackingState
{
    private bool isBurning;

    protected override bool CanTurn => true;

    protected override bool IsNoticedByTarget => false;

    private new TowerFlameThrower Weapon => (TowerFlameThrower)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        isBurning = true;
        // Comes before aim, which can shorten the flames to an obstruction but doesn't lengthen
        // them again.
        Weapon.resetWeaponRange();
        Weapon.aim(TargetToAttack!);
        startInflictingDamage();
        Weapon.stopFireEndAudioClip();
        var start = Weapon.playFireStartAudioClip();
        // The loop sets in halfway through the start clip: a clip of 1.2 s gives a delay of 0.6 s,
        // no clip gives 0.
        Weapon.playFireAudioClip(loopClip: true, start?.LengthInSeconds / 2 ?? 0);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        Weapon.aim(TargetToAttack!);
        return true;
    }

    protected override void followTarget() => turnWhileFiring();

    protected override void onStateExit(CompletionStatus status)
    {
        if (isBurning)
        {
            Weapon.stopFireStartAudioClip();
            Weapon.stopFireAudioClip();
            Weapon.playFireEndAudioClip();
        }

        isBurning = false;
        base.onStateExit(status);
    }
}
