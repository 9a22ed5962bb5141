using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>An offensive unit that moves.</summary>
public abstract partial class DynamicOffensiveUnit : OffensiveUnit
{
    /// <summary>World units a second, per second. Without a value full speed is reached in a second.</summary>
    public Optional<float> acceleration;

    /// <summary>How far above its path the unit is drawn.</summary>
    public float renderingHeightOffset;

    /// <summary>In the unit's own scale.</summary>
    public float lengthForPassingObstructions;

    private readonly Action restoreSpeedAction;
    private float speed;
    private Vector3? renderingOffset;
    private Tween speedRestore;

    protected DynamicOffensiveUnit() => restoreSpeedAction = () => Speed = MaxSpeed;

    /// <summary>World units a second. Handlers of a change run before it reads the new value.</summary>
    public float Speed
    {
        get => speed;
        set
        {
            if (value == speed) return;
            OnSpeedChangeCallback.invoke(value);
            speed = value;
        }
    }

    /// <summary>The speed that the unit was made with.</summary>
    public float MaxSpeed { get; private set; }

    public float Acceleration => acceleration.or(MaxSpeed);

    /// <summary>The room along the path that the unit needs to pass an obstacle, in world units.</summary>
    public float LengthForPassingObstructions { get; private set; }

    public override Vector3 PositionOnPath => CachedPosition - getOffsetFromPath();

    public Callback<float> OnSpeedChangeCallback { get; } = new();

    public Callback<AttackableTarget> OnEnterTargetProximityVolumeCallback { get; } = new();

    public Callback<AttackableTarget> OnExitTargetProximityVolumeCallback { get; } = new();

    public Callback<AttackableTarget> OnAttackableObstructionEnterRangeCallback { get; } = new();

    public Callback<AttackableTarget> OnAttackableObstructionExitRangeCallback { get; } = new();

    public Callback<AttackableTarget> OnAttackableNonBlockingTargetEnterRangeCallback { get; } = new();

    public Callback<AttackableTarget> OnAttackableNonBlockingTargetExitRangeCallback { get; } = new();

    /// <summary>Starts the newly spawned unit on its way.</summary>
    public abstract void moveAlongPathFromSpawnPoint(IPath path);

    public virtual void moveAlongPathWhenCurrentStateCompletes(IPath path) =>
        getMovingState(path).executeNext();

    /// <summary>How units of this kind follow a path.</summary>
    public virtual SteeringAlongPathState getMovingAlongPathStateInstance() =>
        UnitPrimaryStateManager!.getStateInstance<SteeringAlongPathState>();

    /// <summary>From a point of the followed path to where the unit is drawn.</summary>
    public virtual Vector3 getOffsetFromPath() => renderingOffset ??= SceneManager.Instance.BaseUpVector * renderingHeightOffset;

    public float getFractionOfOriginalSpeed(float newSpeed) => newSpeed / MaxSpeed;

    /// <summary>
    /// Slows the unit for a time, or for good when the period is 0. A fraction of 0 makes it stand still for the period.
    /// </summary>
    public void changeSpeed(float fractionOfOriginalSpeed, float speedChangePeriod)
    {
        if (fractionOfOriginalSpeed == 0)
        {
            standStill(speedChangePeriod);
            return;
        }

        Speed = MaxSpeed * fractionOfOriginalSpeed;
        speedRestore.kill();
        if (speedChangePeriod > 0) speedRestore = Tweens.after(speedChangePeriod, restoreSpeedAction).boundTo(this);
    }

    public override void onRelease()
    {
        base.onRelease();
        speedRestore.kill();
        Speed = MaxSpeed;
    }

    protected void moveAlongPathImmediately(IPath path) => getMovingState(path).executeImmediately();

    protected void moveAlongPathWhenAllQueuedStatesComplete(IPath path)
    {
        var moving = getMovingState(path);
        if (UnitPrimaryStateManager!.CurrentState is IdleState) moving.executeImmediately();
        else moving.queue();
    }

    protected override void onCreated()
    {
        base.onCreated();
        MaxSpeed = speed;
        LengthForPassingObstructions = lengthForPassingObstructions * Transform.Scale.X;
    }

    protected State getMovingState(IPath path) =>
        getMovingAlongPathStateInstance()
            .withMaxAcceleration(Acceleration)
            .withMaxTurnSpeed(MaxTurnSpeed)
            .withPath(path)
            .withOffSet(getOffsetFromPath())
            .withAverageSpeed(speed);

    private void standStill(float seconds)
    {
        var states = UnitPrimaryStateManager!;
        if (states.CurrentState is MovingState)
            states.divertViaState(states.getIdleState().withExitDelay(seconds));
        else if (states.CurrentState is IdleState idle)
            idle.changeExitDelay(seconds);
    }
}
