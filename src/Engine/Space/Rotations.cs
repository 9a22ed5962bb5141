/*
 * Builds three perpendicular axes from cross products and turns them into a quaternion, with
 * fallbacks for a direction or an up that fixes no axes.
 */
using System.Numerics;

namespace Redoubt.Engine;

public static class Rotations
{
    /// <summary>Turns forward (+z) to the direction and up as near to <paramref name="up"/> as that allows.</summary>
    public static Quaternion look(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-8f)
        {
            // When up lies along the direction, another axis takes its place: facing (0, 1, 0) it
            // is -z, facing down +z, and right becomes +x both times.
            var other = MathF.Abs(forward.Y) < 0.9f ? Vector3.UnitY : -Vector3.UnitZ * MathF.Sign(forward.Y);
            right = Vector3.Cross(other, forward);
        }

        right = Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }
}
