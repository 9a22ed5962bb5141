using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The level's own directions. The battlefield is a tilted plane, so everything on the ground is computed with these,
/// never with the axes of the world. They are read once: the base transform doesn't move.
/// </summary>
public sealed partial class SceneManager
{
    public const float Gravity = 13;

    private Vector3? baseUpVector;
    private Vector3? baseForwardVector;
    private Vector3? baseRightVector;
    private Quaternion? baseRotation;
    private Vector3? gravityVector;

    /// <summary>Stands on the ground plane.</summary>
    public Transform BaseTransform => Transform;

    /// <summary>Light falls along its forward direction.</summary>
    public Transform? LightDirection { get; set; }

    public Vector3 BaseUpVector => baseUpVector ??= BaseTransform.Up;

    public Vector3 BaseForwardVector => baseForwardVector ??= BaseTransform.Forward;

    public Vector3 BaseRightVector => baseRightVector ??= BaseTransform.Right;

    public Quaternion BaseRotation => baseRotation ??= BaseTransform.Rotation;

    public Vector3 GravityVector => gravityVector ??= BaseUpVector * -Gravity;

    /// <summary>Degrees about the up vector, from forward towards right.</summary>
    public float getAngleOfLookVectorAroundYAxis(Vector3 lookVector) =>
        BaseForwardVector.angleAroundYAxis(lookVector, BaseRightVector);

    public Vector3 getLookVectorFromAngleAroundYAxis(float degrees) =>
        Vector3.Transform(BaseForwardVector, Quaternion.CreateFromAxisAngle(BaseUpVector, float.DegreesToRadians(degrees)));

    /// <summary>Positive above the ground.</summary>
    public float getDistanceToGroundPlane(Vector3 position) => Vector3.Dot(position - BaseTransform.Position, BaseUpVector);

    public Vector3 getClosestPointOnGround(Vector3 position) => position - BaseUpVector * getDistanceToGroundPlane(position);

    public Vector3 getProjectionOnToWorldUpVector(Vector3 vector) => BaseUpVector * Vector3.Dot(vector, BaseUpVector);

    public Vector3 getProjectionOnToGroundPlane(Vector3 vector) => vector - getProjectionOnToWorldUpVector(vector);

    /// <summary>Where light throws the shadow of something; none when the light doesn't reach the ground.</summary>
    public Vector3? getShadowPosition(Vector3 casterPosition) =>
        LightDirection is { } light ? getPositionOnGround(casterPosition, light.Forward) : null;

    /// <summary>Where a ray meets the ground in front of its start; none when it points elsewhere.</summary>
    public Vector3? getPositionOnGround(Vector3 from, Vector3 direction)
    {
        var distance = -getDistanceToGroundPlane(from) / Vector3.Dot(direction, BaseUpVector);
        return distance > 0 && float.IsFinite(distance) ? from + direction * distance : null;
    }
}
