namespace Redoubt.Engine;

/// <summary>
/// The navigation meshes of one level, one for each agent. A rebuild runs in the background, but its result comes into
/// use a fixed number of frames later, never earlier: the same battle runs alike on a slow and on a fast machine.
/// </summary>
public sealed class NavigationData(NavigationFrame frame)
{
    /// <summary>
    /// How many frames the background has. A rebuild takes some milliseconds; where that is not enough, the frame waits.
    /// </summary>
    private const int FramesToBuild = 4;

    private sealed record Build(Task<NavigationMesh[]> Result, List<NavigationRebuild> Askers, int DueFrame);

    private readonly Queue<Build> builds = new();
    private NavigationMesh[] meshes = [];
    private NavigationSource[] askedSources = [];
    private List<NavigationRebuild> askers = [];
    private int frameCount;

    public NavigationFrame Frame => frame;

    /// <summary>The mesh in use, or none before the first build. Ask again after a rebuild: a mesh never changes.</summary>
    public NavigationMesh? meshOf(int agentId)
    {
        foreach (var mesh in meshes)
            if (mesh.Agent.Id == agentId) return mesh;
        return null;
    }

    /// <summary>
    /// Builds the meshes anew from these sources, of which later ones mark over earlier ones. Of several calls in a frame
    /// the last one's sources count. Each caller is told once, on the main thread, in the order of the calls.
    /// </summary>
    public NavigationRebuild rebuild(IEnumerable<NavigationSource> sources, Action? finished = null)
    {
        var rebuild = new NavigationRebuild(finished);
        askedSources = sources.ToArray();
        askers.Add(rebuild);
        Navigation.watch(this);
        return rebuild;
    }

    /// <summary>Forgets the rebuilds under way; nobody is told.</summary>
    public void cancelRebuilds()
    {
        builds.Clear();
        askers.Clear();
    }

    /// <summary>Whether more is to come.</summary>
    internal bool update()
    {
        frameCount++;
        while (builds.TryPeek(out var build) && build.DueFrame <= frameCount)
        {
            builds.Dequeue();
            use(build);
        }

        if (askers.Count > 0)
        {
            var (agents, sources) = (Navigation.Agents.ToArray(), askedSources);
            var result = Task.Run(() => Array.ConvertAll(agents, agent => NavigationMeshBuilder.build(agent, frame, sources)));
            builds.Enqueue(new Build(result, askers, frameCount + FramesToBuild));
            askers = [];
        }
        return builds.Count > 0;
    }

    private void use(Build build)
    {
        try
        {
            meshes = build.Result.GetAwaiter().GetResult();
        }
        catch (Exception exception)
        {
            Log.exception(exception);
        }
        foreach (var asker in build.Askers) asker.finish();
    }
}
