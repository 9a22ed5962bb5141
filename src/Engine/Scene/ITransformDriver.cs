using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Decides where an object is in the world, as a canvas that follows the camera does.</summary>
internal interface ITransformDriver
{
    void drive(out Vector3 position, out Quaternion rotation, out Vector3 scale);
}
