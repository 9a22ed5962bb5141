/*
 * Turns the child that carries the wall's blocking volumes to an angle in degrees about Y, on top
 * of the scene's base rotation.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lays what blocks along the wall.</summary>
internal sealed class TrialWallShape : CompRefEnhancedBehaviour
{
    public Transform Turning { get; set; } = null!;

    public void turn(float angle) => Turning.Rotation =
        SceneManager.BaseRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180);
}
