using System.Numerics;

namespace Redoubt.Engine;

/// <summary>An outline on the ground, in the object's own x (right) and z (forward): ground to walk on, or a change to it.</summary>
public sealed class NavigationOutline : Component
{
    public Vector2[] Points { get; set; } = [];

    /// <summary>Adds ground; otherwise the outline only marks or blocks ground that is there.</summary>
    public bool IsGround { get; set; } = true;

    public int Area { get; set; } = NavigationAreas.Walkable;

    public NavigationSource toSource()
    {
        var world = Array.ConvertAll(Points, point => Transform.toWorldPoint(new Vector3(point.X, 0, point.Y)));
        return IsGround ? NavigationSource.ground(world, Area, this) : NavigationSource.modifier(world, Area, this);
    }
}
