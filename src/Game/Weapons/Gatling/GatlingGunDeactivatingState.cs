/*
 * Slows the barrels over the length of the fire end sound and only then plays the folding
 * animation. The flag set on entry keeps the state from being left during the spin-down, and
 * managedUpdate clears it when the barrels have stopped.
 */
namespace Redoubt;

/// <summary>The barrels come to rest before the tower folds.</summary>
public sealed class GatlingGunDeactivatingState : TowerBaseDeactivatingState
{
    private float spinDownStart;
    private float spinDownTime;
    private bool isSpinningDown;

    private GatlingGunTowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<GatlingGunTowerUnit>();

    protected override bool CanExitState => base.CanExitState && !isSpinningDown;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Else it turns first, and enters again after that.
        if (!IsCurrent) return;
        TowerUnit.stopSpinSound();
        spinDownStart = TimeManager.TimeSinceLevelLoaded;
        spinDownTime = TowerUnit.CurrentPrimaryWeapon!.playFireEndAudioClip()?.LengthInSeconds ?? 0;
        isSpinningDown = true;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!isSpinningDown) return true;
        // Without a clip the part is 1 at once, which avoids dividing by zero and ends the
        // spin-down in the first update.
        var part = spinDownTime > 0 ? (TimeManager.TimeSinceLevelLoaded - spinDownStart) / spinDownTime : 1;
        // A quarter of the way through, the barrels show 0.75 of their speed. A last frame that
        // overshoots gives a negative value, which showBarrelSpeed raises to 0.
        TowerUnit.showBarrelSpeed(1 - part);
        if (part < 1) return true;
        isSpinningDown = false;
        TowerUnit.stopBarrels();
        playDeactivationAnimation();
        return true;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        isSpinningDown = false;
    }
}
