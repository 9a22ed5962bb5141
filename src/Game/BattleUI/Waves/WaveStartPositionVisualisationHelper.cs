using System.Numerics;

namespace Redoubt;

/// <summary>Stands where a wave starts. Its first child stands where the enemies go from there.</summary>
public sealed class WaveStartPositionVisualisationHelper : EnhancedBehaviour
{
    public Vector3 LookAtPosition => SceneObject.Children is [var next, ..] ? next.Transform.Position : Position + Transform.Forward * 2;
}
