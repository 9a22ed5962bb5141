using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A box that blocks the ground it stands on, or marks it with another area.</summary>
public sealed class NavigationModifierVolume : Component
{
    /// <summary>In the object's own space, as is the size.</summary>
    public Vector3 Centre { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    public int Area { get; set; } = NavigationAreas.NotWalkable;

    public NavigationSource toSource() => NavigationSource.modifierBox(
        Transform.toWorldPoint(Centre), Size * Transform.Scale, Transform.Rotation, Area, this);
}
