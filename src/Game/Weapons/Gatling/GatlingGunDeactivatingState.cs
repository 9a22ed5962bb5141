using Redoubt.Engine;

namespace Redoubt;

/// <summary>The barrels come to rest before the tower folds.</summary>
public sealed class GatlingGunDeactivatingState : TowerBaseDeactivatingState
{
    private readonly GatlingGunTowerUnit towerUnit;
    private float spinDownStart;
    private float spinDownTime;
    private bool isSpinningDown;

    public GatlingGunDeactivatingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        towerUnit = unitSceneObject.getRequiredComponent<GatlingGunTowerUnit>();

    protected override bool CanExitState => base.CanExitState && !isSpinningDown;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Else it turns first, and enters again after that.
        if (UnitStateManager.CurrentState != this) return;
        towerUnit.stopSpinSound();
        spinDownStart = TimeManager.TimeSinceLevelLoaded;
        spinDownTime = towerUnit.CurrentPrimaryWeapon!.playFireEndAudioClip()?.LengthInSeconds ?? 0;
        isSpinningDown = true;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!isSpinningDown) return true;
        var part = spinDownTime > 0 ? (TimeManager.TimeSinceLevelLoaded - spinDownStart) / spinDownTime : 1;
        towerUnit.showBarrelSpeed(1 - part);
        if (part < 1) return true;
        isSpinningDown = false;
        towerUnit.stopBarrels();
        playDeactivationAnimation();
        return true;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        isSpinningDown = false;
    }
}
