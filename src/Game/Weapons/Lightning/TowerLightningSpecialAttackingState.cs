/*
 * Runs one special attack as a wait followed by a throw. Before it is executed,
 * withChargeAttributes has to supply the charge time, or isValidForExecution refuses it.
 * onStateEnter sets the moment of firing, managedUpdate throws the ball once that moment is
 * reached, and the weapon's callback then ends the state. isCharging tells the wait from the time
 * when the ball is out.
 */
namespace Redoubt;

/// <summary>Charges, then throws a ball of lightning at the chosen place.</summary>
public sealed class TowerLightningSpecialAttackingState : AttackingLocationState
{
    private readonly Action onBallOverAction;
    private float? specialAbilityChargeTime;
    private Action? onChargeStart;
    private float fireTime;
    private bool isCharging;

    public TowerLightningSpecialAttackingState() => onBallOverAction = onBallOver;

    private new LightningGun Weapon => (LightningGun)base.Weapon;

    /// <param name="chargeTime">Seconds.</param>
    /// <param name="onStart">Called once.</param>
    public TowerLightningSpecialAttackingState withChargeAttributes(float chargeTime, Action? onStart)
    {
        (specialAbilityChargeTime, onChargeStart) = (chargeTime, onStart);
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (specialAbilityChargeTime is not null) return true;
        logError("Charge time must be specified");
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        (specialAbilityChargeTime, onChargeStart, isCharging) = (null, null, false);
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Entering the base state may already have ended this one; then no charge begins.
        if (!IsCurrent) return;
        isCharging = true;
        fireTime = TimeManager.TimeSinceLevelLoaded + specialAbilityChargeTime!.Value;
        Weapon.SpecialAttackChargeAudio?.playRandom(Weapon.SceneObject);
        var onStart = onChargeStart;
        // Forgotten before it is invoked, so that entering again can't call it twice.
        onChargeStart = null;
        onStart?.Invoke();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!isCharging || TimeManager.TimeSinceLevelLoaded < fireTime) return true;
        // Cleared before the throw, because onBallOver ignores calls while it is set.
        isCharging = false;
        Weapon.SpecialAttackFireAudio?.playRandom(Weapon.SceneObject);
        Weapon.fireSpecial(LocationToAttack!.Value, onBallOverAction);
        return IsCurrent;
    }

    /// <summary>Perhaps another attack runs by now.</summary>
    private void onBallOver()
    {
        // A ball from an earlier attack may end while a new one still charges, and must not end
        // that one.
        if (IsStateActive && IsCurrent && !isCharging) endStateSuccessfully();
    }
}
