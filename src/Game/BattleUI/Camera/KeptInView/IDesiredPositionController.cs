using System.Numerics;

namespace Redoubt;

/// <summary>Says where in the world something would like to be.</summary>
public interface IDesiredPositionController
{
    Vector3 DesiredPosition { get; }
}
