namespace Redoubt.Engine;

public enum NavigationPathStatus
{
    /// <summary>The start is not on the mesh: there are no corners.</summary>
    None,

    /// <summary>The end can't be reached: the path leads to the reachable point nearest to it.</summary>
    Partial,

    Complete,
}
