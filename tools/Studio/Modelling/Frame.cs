using System.Numerics;

namespace Redoubt.Studio.Modelling;

/// <summary>A place with three axes: where the next parts of a model are put.</summary>
public struct Frame
{
    public Vector3 origin, x, y, z;

    public readonly Vector3 point(Vector3 p) => origin + direction(p);

    public readonly Vector3 direction(Vector3 v) => x * v.X + y * v.Y + z * v.Z;

    public readonly Frame then(in Frame inner) =>
        new() { origin = point(inner.origin), x = direction(inner.x), y = direction(inner.y), z = direction(inner.z) };

    /// <summary>Degrees; yaw turns forward toward right, pitch lowers the front when negative, roll tips to the side.</summary>
    public static Frame turned(float yaw, float pitch, float roll)
    {
        const float degree = MathF.PI / 180;
        var m = Matrix4x4.CreateRotationZ(roll * degree) * Matrix4x4.CreateRotationX(-pitch * degree)
            * Matrix4x4.CreateRotationY(yaw * degree);
        return new() { x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33) };
    }
}
