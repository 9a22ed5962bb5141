/*
 * Moves the drone on a circle whose angle follows from the time passed since entry. Centre and end
 * time must be set beforehand, or isValidForExecution refuses the state. onStateEnter takes the
 * radius, the first angle and the direction of turn from the drone's position and velocity at that
 * moment; managedUpdate then places the drone until the end time, when it is sent off along the
 * tangent. Support of the units below starts on entry and stops on exit.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Flies around a point in the air until the flight's time is over, then leaves straight ahead.</summary>
public sealed class AirDroneCirclingUnitState : MovingState
{
    /// <summary>Without a way out of the air: far enough to be out of sight.</summary>
    private const float DistanceOutOfSight = 60;

    /// <summary>
    /// Null means not set yet. CentreOfOrbit throws in that case, so it may be read only after
    /// withCentreOfOrbit.
    /// </summary>
    private Vector3? centreOfOrbit;
    private float? endTime;
    private float startTime;
    private float entryPointAngleAroundYAxisInRadians;
    private float angularSpeed;

    /// <summary>
    /// May be missing, hence the null checks where it is used; a missing one is looked for again at
    /// each access.
    /// </summary>
    private AirDroneUnitSpriteAnimationManager? AirDroneUnitSpriteAnimationManager => field ??= UnitSceneObject.getComponent<AirDroneUnitSpriteAnimationManager>();

    private AirDroneUnit AirDroneUnit => field ??= UnitSceneObject.getRequiredComponent<AirDroneUnit>();

    public Vector3 CentreOfOrbit => centreOfOrbit!.Value;

    public float OrbitRadius { get; private set; }

    /// <summary>Radians, from the level's forward direction towards its right; goes on growing or falling from turn to turn.</summary>
    public float CurrentAngle { get; private set; }

    /// <summary>1 while the angle grows, else -1.</summary>
    public float CirclingDirectionCoefficient { get; private set; }

    public AirDroneCirclingUnitState withCentreOfOrbit(Vector3 centre)
    {
        centreOfOrbit = centre;
        return this;
    }

    /// <summary>By the level's clock.</summary>
    public AirDroneCirclingUnitState withEndTime(float time)
    {
        endTime = time;
        return this;
    }

    public Vector3 getPositionOnOrbit(float angle)
    {
        // Sine goes into x and cosine into z, so angle 0 points forward and a quarter turn points
        // right. With radius 3 a quarter turn gives (3, 0, 0), which the base rotation then turns
        // into the level's own plane.
        var (sine, cosine) = MathF.SinCos(angle);
        return CentreOfOrbit + Vector3.Transform(new Vector3(sine, 0, cosine) * OrbitRadius, SceneManager.Instance.BaseRotation);
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (centreOfOrbit is null) logError("Centre of orbite must be specified");
        else if (endTime is null) logError("Time must be specified");
        else if (AverageSpeed <= 0) logError($"Average speed must be set to a positive value.  Value: [{AverageSpeed}]");
        else return true;
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        var fromCentre = Position - CentreOfOrbit;
        startTime = TimeManager.TimeSinceLevelLoaded;
        OrbitRadius = fromCentre.Length();
        // Speed along the circle divided by the radius gives radians per second: 6 units per
        // second at radius 3 make 2.
        angularSpeed = AverageSpeed / OrbitRadius;
        CurrentAngle = entryPointAngleAroundYAxisInRadians =
            float.DegreesToRadians(SceneManager.Instance.getAngleOfLookVectorAroundYAxis(fromCentre));
        // It keeps turning the way it has come.
        CirclingDirectionCoefficient = Vector3.Dot(Unit!.Velocity, Vector3.Cross(fromCentre, SceneManager.Instance.BaseUpVector)) < 0 ? 1 : -1;
        AirDroneUnitSpriteAnimationManager?.onStartCirclingTower();
        AirDroneUnit.startSupporting();
    }

    public override bool managedUpdate()
    {
        // Tested before anything moves, so that the way out starts from the last point reached on
        // the orbit.
        if (TimeManager.TimeSinceLevelLoaded > endTime)
        {
            stopCirclingTower();
            return false;
        }

        if (!base.managedUpdate()) return false;
        // Counted from the entry angle and the whole time passed, so uneven frames add up no
        // error. Entry angle 1, after 2 seconds at 0.5 radians per second and coefficient -1,
        // gives 0.
        CurrentAngle = entryPointAngleAroundYAxisInRadians
            + (TimeManager.TimeSinceLevelLoaded - startTime) * CirclingDirectionCoefficient * angularSpeed;
        Position = getPositionOnOrbit(CurrentAngle);
        // The tangent is taken at the position just set, so this has to follow the move.
        Unit!.Velocity = getNormalisedForwardTangentAtCurrentPointOnCircle() * AverageSpeed;
        faceDirection(Unit.Velocity);
        return true;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // Both are cleared so that a later use can't run with the old flight's values.
        centreOfOrbit = null;
        endTime = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        AirDroneUnitSpriteAnimationManager?.onStopCirclingTower();
        AirDroneUnit.stopSupporting();
    }

    /// <summary>
    /// The cross product points against a growing angle, hence the minus sign. Forward of the
    /// centre with y up it gives (-1, 0, 0), which coefficient 1 turns into (1, 0, 0), to the
    /// right.
    /// </summary>
    private Vector3 getNormalisedForwardTangentAtCurrentPointOnCircle() => -CirclingDirectionCoefficient
        * Vector3.Normalize(Vector3.Cross(Position - CentreOfOrbit, SceneManager.Instance.BaseUpVector));

    private void stopCirclingTower()
    {
        var direction = getNormalisedForwardTangentAtCurrentPointOnCircle();
        var exit = AirDroneUnit.AirDroneManager.rayCastPointOnAirUnitBox(Position, direction, AirDroneUnit.getMaxColliderBoundSize());
        AirDroneUnit.leave(exit ?? Position + direction * DistanceOutOfSight);
        endStateSuccessfully();
    }
}
