namespace Redoubt.Engine;

/// <summary>The opening from one triangle to the next, left and right as seen by who leaves through it.</summary>
/// <param name="Next">The triangle beyond.</param>
/// <param name="LeftCorner">The vertex at the left end if a path may bend there, else −1.</param>
/// <param name="RightCorner">The same for the right end.</param>
internal readonly record struct NavigationPortal(int Next, GroundPoint Left, GroundPoint Right, int LeftCorner, int RightCorner);
