using System.Numerics;

namespace Redoubt;

/// <summary>Shifts and scales something that is placed by another thing.</summary>
public sealed class TransformMutator
{
    public Vector3 positionOffSet;
    public Vector3 scaleFactor = Vector3.One;
}
