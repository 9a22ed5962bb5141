using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// What every unit on the battlefield has, whatever its kind: its facing, its velocity, its main renderer and how it is
/// selected. Angles are in degrees about the level's up vector.
/// </summary>
public abstract partial class Unit : CompRefEnhancedBehaviour
{
    private float currentAngleAroundYAxis;
    private UnitMenuController? unitMenuController;
    private UnitSingleSpriteAnimationManager? unitSingleSpriteAnimationManager;

    public UnitClass UnitClass { get; set; }

    /// <summary>The unit's entry in the tactical database.</summary>
    public UnitInfo? UnitInfo { get; set; }

    public SecondaryLayer SecondaryLayer { get; protected set; }

    public int SecondaryLayerAsInt => (int)SecondaryLayer;

    /// <summary>Also true for units without a kind.</summary>
    public bool IsGroundUnit => SecondaryLayer is not (SecondaryLayer.EnemyAirUnit or SecondaryLayer.PlayerAirUnit);

    /// <summary>World units a second. States write it; the moving ones move the unit by it.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Where the unit faces, from 0 up to 360, growing from forward towards right.</summary>
    public float CurrentAngleAroundYAxis
    {
        get => currentAngleAroundYAxis;
        set
        {
            var wrapped = value.wrapTo360();
            if (wrapped.approximately(currentAngleAroundYAxis)) return;
            currentAngleAroundYAxis = wrapped;
            UnitAnimationManager?.AngleAroundLocalYAxis = wrapped;
        }
    }

    public Vector3 Forward => SceneManager.Instance.getLookVectorFromAngleAroundYAxis(currentAngleAroundYAxis);

    /// <summary>The angle that the unit's picture shows; sprites know only some directions.</summary>
    public float SnappedAngleAroundYAxis => UnitAnimationManager?.AngleAroundLocalYAxis ?? currentAngleAroundYAxis;

    public Quaternion SnappedRotation =>
        Quaternion.CreateFromAxisAngle(SceneManager.Instance.BaseUpVector, float.DegreesToRadians(SnappedAngleAroundYAxis));

    /// <summary>The point of the followed path that the unit stands on or hovers over.</summary>
    public virtual Vector3 PositionOnPath => Position;

    public float getAngleOfLookPositionAroundYAxis(Vector3 positionToLookAt) =>
        getAngleOfLookVectorAroundYAxis(positionToLookAt - Position);

    /// <summary>Whole degrees from 0 to 360, both included.</summary>
    public float getAngleOfLookVectorAroundYAxis(Vector3 lookVector)
    {
        var onGround = SceneManager.Instance.getProjectionOnToGroundPlane(lookVector);
        var angle = SceneManager.Instance.getAngleOfLookVectorAroundYAxis(onGround);
        return (int)MathF.Round(angle * 10) / 10;
    }

    /// <summary>How far the unit has to turn, the short way: above -180 up to 180.</summary>
    public float getAngleDeltaToTarget(Vector3 targetPosition) =>
        MathUtils.angleDelta(CurrentAngleAroundYAxis, getAngleOfLookPositionAroundYAxis(targetPosition));

    public bool isFacingTarget(Vector3 targetPositionToLookAt) => MathF.Abs(getAngleDeltaToTarget(targetPositionToLookAt)) < 1;

    /// <summary>Whether the picture shows the direction that is nearest to the actual angle.</summary>
    public virtual bool isAnimationAngleInSyncWithActual(float actualAngleAroundYAxisToFaceTarget)
    {
        if (unitSingleSpriteAnimationManager?.getQuantisedRotationAngleForActual(actualAngleAroundYAxisToFaceTarget) is { } shown)
            return shown.approximately(SnappedAngleAroundYAxis);
        logError("Could not find a quantised rotation angle");
        return true;
    }

    public bool isRotationAngleCorrectToLookAtPosition(Vector3 targetPositionToLookAt) =>
        unitSingleSpriteAnimationManager?.getQuantisedRotationAngleForActual(
            getAngleOfLookPositionAroundYAxis(targetPositionToLookAt)) is { } shown
        && shown.approximately(SnappedAngleAroundYAxis);

    /// <summary>Where the unit will be after so many seconds.</summary>
    public Vector3 getPredictedPosition(float seconds)
    {
        if (Velocity.LengthSquared() < 1e-10f) return Position;
        return UnitPrimaryStateManager?.CurrentState is MovingState moving
            ? moving.getPredictedPosition(seconds)
            : Position + Velocity * seconds;
    }

    public void showUpgradeMenu(bool doShowMenuInstantly) => unitMenuController?.showUpgradeMenu(doShowMenuInstantly);

    public void hideUpgradeMenu(bool hideInstantly = false) => unitMenuController?.hideUpgradeMenu(hideInstantly);

    protected override void onCreated()
    {
        base.onCreated();
        findRenderer();
        findSize();
        unitMenuController = SceneObject.getComponentInChildren<UnitMenuController>(includeInactive: false);
        unitSingleSpriteAnimationManager = getComponent<UnitSingleSpriteAnimationManager>();
    }
}
