namespace Redoubt.Engine;

/// <summary>A piece of the mesh's border, with the mesh on its left.</summary>
internal readonly record struct NavigationWall(GroundPoint Start, GroundPoint End);
