namespace Redoubt.Engine;

/// <summary>The kinds of walkers, and the rebuilds of navigation meshes that are under way.</summary>
public static class Navigation
{
    private static readonly List<NavigationAgent> agents = [];
    private static readonly List<NavigationData> rebuilding = [];

    public static IReadOnlyList<NavigationAgent> Agents => agents;

    /// <summary>Every mesh is built once for each agent. An agent with a known id takes the place of the old one.</summary>
    public static void addAgent(NavigationAgent agent)
    {
        agents.RemoveAll(known => known.Id == agent.Id);
        agents.Add(agent);
    }

    internal static void watch(NavigationData data)
    {
        if (!rebuilding.Contains(data)) rebuilding.Add(data);
    }

    /// <summary>Once a frame: starts the rebuilds that were asked for and hands out those that are due.</summary>
    internal static void update()
    {
        for (var i = 0; i < rebuilding.Count; i++)
            if (!rebuilding[i].update()) rebuilding.RemoveAt(i--);
    }

    internal static void reset()
    {
        agents.Clear();
        rebuilding.Clear();
    }
}
