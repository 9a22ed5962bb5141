/*
 * Switches between two looped sounds, firing and spinning, whenever the animator's
 * inflictingDamage parameter changes. It listens only while enabled and once the weapon has a
 * parent, whose animation manager reports the change. Whichever of the two comes last does the
 * registering, and disabling deregisters and silences both sounds.
 */
namespace Redoubt;

/// <summary>Lets the gun be heard: the stream while it fires, else the barrels that turn.</summary>
public sealed class GatlingGunAudioController : CompRefEnhancedBehaviour
{
    /// <summary>
    /// Kept in a field so that registering and deregistering pass the same delegate.
    /// </summary>
    private readonly Action<bool> onInflictingDamageChangeAction;
    private TowerGatlingGun towerGatlingGun = null!;
    private UnitAnimationManager? animation;

    public GatlingGunAudioController() => onInflictingDamageChangeAction = onInflictingDamageChange;

    public void playSpinSound()
    {
        // Both sounds are stopped first, so that a repeated call restarts the spin loop and the
        // firing loop doesn't run on beneath it.
        towerGatlingGun.stopFireAudioClip();
        towerGatlingGun.stopSpinOnlySound();
        towerGatlingGun.playSpinOnlySound();
    }

    protected override void onCreated()
    {
        base.onCreated();
        towerGatlingGun = getRequiredComponent<TowerGatlingGun>();
        towerGatlingGun.OnWeaponParentedCallback.add(initialise);
    }

    protected override void onEnabled() => listen();

    protected override void onDisabled()
    {
        animation?.deregisterAnimatorBoolParameterChangeEventListener(
            AnimatorParameters.inflictingDamage, onInflictingDamageChangeAction);
        towerGatlingGun.stopFireAudioClip();
        towerGatlingGun.stopSpinOnlySound();
    }

    private void initialise(Unit parent)
    {
        animation = parent.UnitAnimationManager;
        // If the component is disabled now, onEnabled will register later, when the animation
        // manager is already known.
        if (IsActiveAndEnabled) listen();
    }

    private void listen() => animation?.registerAnimatorBoolParameterChangeEventListener(
        AnimatorParameters.inflictingDamage, onInflictingDamageChangeAction);

    private void onInflictingDamageChange(bool isInflictingDamage)
    {
        // The tower is just leaving, and takes the attack's end along.
        if (!IsActiveAndEnabled) return;
        if (!isInflictingDamage)
        {
            playSpinSound();
            return;
        }

        towerGatlingGun.stopSpinOnlySound();
        towerGatlingGun.playFireAudioClip(loopClip: true, delay: 0);
    }
}
