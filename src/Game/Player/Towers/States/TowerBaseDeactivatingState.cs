/*
 * Brings the tower to its folding angle, folds it and hands over to the folded state. Entry
 * diverts through a turning state when the angle is not yet reached; subclasses start the folding
 * animation once this state is current. The end of the animation queues TowerDeactivatedState,
 * with the requested rest time if there is one, and then ends this state.
 */
namespace Redoubt;

/// <summary>The tower turns to where it folds, and folds. Once that has begun it goes on to its end.</summary>
public abstract class TowerBaseDeactivatingState : State
{
    private readonly Action<AnimationPlaybackState> onDeactivationAnimationPlaybackEndedAction;
    private Action? deactivationEndedCallback;
    private bool isDeactivationAnimationPlaying;
    private bool attackTargetsEnteringRange;

    protected TowerBaseDeactivatingState() => onDeactivationAnimationPlaybackEndedAction = onDeactivationAnimationPlaybackEnded;

    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    /// <summary>Seconds to stay folded; without a value until an enemy comes.</summary>
    public float? DeactivationPeriod { get; private set; }

    /// <summary>
    /// Only the folding itself blocks the exit; before it starts, the base alone decides.
    /// </summary>
    protected override bool CanExitState => base.CanExitState && !isDeactivationAnimationPlaying;

    public TowerBaseDeactivatingState withDeactivationPeriod(float deactivationPeriod, Action onDeactivationEndCallback)
    {
        // Kept here and passed on when folding ends, so that turning and folding don't use up the
        // time.
        DeactivationPeriod = deactivationPeriod;
        deactivationEndedCallback = onDeactivationEndCallback;
        return this;
    }

    /// <summary>As long as it still turns.</summary>
    public TowerBaseDeactivatingState doAttackTargetsEnteringRange(bool doAttack)
    {
        attackTargetsEnteringRange = doAttack;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Compares whole degrees: for a folding angle of 90, 89.6 rounds to 90 and counts as
        // reached, while 89.4 rounds to 89 and causes a turn.
        if ((int)MathF.Round(TowerUnit.CurrentAngleAroundYAxis) == TowerUnit.DeactivationAngleDegrees) return;
        TowerUnit.getTurningToAngleState()
            .doAttackTargetsEnteringRange(attackTargetsEnteringRange)
            .withTurnSpeed(TowerUnit.MaxTurnSpeed)
            .withTargetAngle(TowerUnit.DeactivationAngleDegrees)
            .divertVia();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // Cleared so that the next use doesn't inherit a rest time or callback from this one.
        DeactivationPeriod = null;
        deactivationEndedCallback = null;
        isDeactivationAnimationPlaying = false;
        attackTargetsEnteringRange = false;
    }

    protected void playDeactivationAnimation()
    {
        isDeactivationAnimationPlaying = true;
        if (UnitAnimationManager is TowerSpriteAnimationManager animation)
            animation.playDeactivationAnimation(onDeactivationAnimationPlaybackEndedAction);
        else onDeactivationAnimationPlaybackEnded(default);
    }

    private void onDeactivationAnimationPlaybackEnded(AnimationPlaybackState animationPlaybackStateOnEnd)
    {
        isDeactivationAnimationPlaying = false;
        if (InCache || !IsCurrent) return;
        var folded = UnitStateManager.getStateInstance<TowerDeactivatedState>();
        // A period of 5 gives the folded state an exit delay of 5 with its callback; null sets no
        // delay here.
        if (DeactivationPeriod is { } period) folded.withExitDelay(period, deactivationEndedCallback);
        folded.executeNext();
        endStateSuccessfully();
    }
}
