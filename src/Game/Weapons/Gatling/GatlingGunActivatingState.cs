using Redoubt.Engine;

namespace Redoubt;

/// <summary>Once unfolded, the barrels have to reach their speed before the first round.</summary>
public sealed class GatlingGunActivatingState : TowerActivatingState
{
    private readonly GatlingGunTowerUnit towerUnit;
    private AnimationPlaybackState endOfUnfolding;
    private float spinUpStart;
    private float spinUpTime;
    private bool isSpinningUp;

    public GatlingGunActivatingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        towerUnit = unitSceneObject.getRequiredComponent<GatlingGunTowerUnit>();

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (!isSpinningUp) return true;
        var part = (TimeManager.TimeSinceLevelLoaded - spinUpStart) / spinUpTime;
        towerUnit.showBarrelSpeed(part);
        if (part < 1) return true;
        isSpinningUp = false;
        towerUnit.startSpinSound();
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
        if (InCache || UnitStateManager.CurrentState != this) return;
        endOfUnfolding = animationPlaybackStateOnEnd;
        spinUpStart = TimeManager.TimeSinceLevelLoaded;
        spinUpTime = towerUnit.CurrentPrimaryWeapon!.playFireStartAudioClip()?.LengthInSeconds ?? 0;
        towerUnit.startBarrels();
        if (spinUpTime > 0) isSpinningUp = true;
        else base.onActivationAnimationPlaybackEnded(endOfUnfolding);
    }
}
