/*
 * Puts a spin-up between the end of the unfolding animation and the end of the activation. The
 * animation's callback is held back and its playback state stored, while managedUpdate raises the
 * barrel speed over the length of the start sound. Only at full speed is the stored state handed
 * to the base class.
 */
namespace Redoubt;

/// <summary>Once unfolded, the barrels have to reach their speed before the first round.</summary>
public sealed class GatlingGunActivatingState : TowerActivatingState
{
    private AnimationPlaybackState endOfUnfolding;
    private float spinUpStart;
    private float spinUpTime;
    private bool isSpinningUp;

    private GatlingGunTowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<GatlingGunTowerUnit>();

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!isSpinningUp) return true;
        // With a clip of 2 s, half a second gives 0.25 of the full speed.
        var part = (TimeManager.TimeSinceLevelLoaded - spinUpStart) / spinUpTime;
        TowerUnit.showBarrelSpeed(part);
        if (part < 1) return true;
        isSpinningUp = false;
        TowerUnit.startSpinSound();
        base.onActivationAnimationPlaybackEnded(endOfUnfolding);
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        isSpinningUp = false;
    }

    protected override void onActivationAnimationPlaybackEnded(AnimationPlaybackState animationPlaybackStateOnEnd)
    {
        if (InCache || !IsCurrent) return;
        endOfUnfolding = animationPlaybackStateOnEnd;
        spinUpStart = TimeManager.TimeSinceLevelLoaded;
        spinUpTime = TowerUnit.CurrentPrimaryWeapon!.playFireStartAudioClip()?.LengthInSeconds ?? 0;
        TowerUnit.startBarrels();
        // Without a clip the time is 0, which managedUpdate could not divide by, so the activation
        // ends at once.
        if (spinUpTime > 0) isSpinningUp = true;
        else base.onActivationAnimationPlaybackEnded(endOfUnfolding);
    }
}
