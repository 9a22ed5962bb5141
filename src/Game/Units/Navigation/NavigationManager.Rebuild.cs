using Redoubt.Engine;

namespace Redoubt;

public sealed partial class NavigationManager
{
    private readonly List<NavigationSource> navMeshBuildSources = [];
    private NavigationSurface? navigationSurface;

    /// <summary>The level's ground; its mesh is there soon after the next physics step.</summary>
    public void registerNavigationSurface(NavigationSurface surface)
    {
        navigationSurface = surface;
        navMeshBuildSources.Clear();
        surface.collectSources(navMeshBuildSources);
        startRoutine(updateNavMeshAfterPhysicsStep());
    }

    /// <summary>The volumes count from the next <see cref="updateNavMesh"/> on.</summary>
    public NavigationManager addNavMeshModifiers(IReadOnlyList<NavigationModifierVolume> volumes)
    {
        if (navigationSurface is null)
        {
            logError("Navmesh surface must have been registered before modifying nav mesh");
            return this;
        }

        foreach (var volume in volumes) navMeshBuildSources.Add(volume.toSource());
        return this;
    }

    public NavigationManager removeNavMeshModifiers(IReadOnlyList<NavigationModifierVolume> volumes)
    {
        navMeshBuildSources.RemoveAll(source => volumes.Contains(source.Owner));
        return this;
    }

    /// <summary>Builds the mesh anew in the background, and then calls the handler once.</summary>
    public void updateNavMesh(Action? onComplete = null)
    {
        if (navigationSurface.exists()) navigationSurface.Data?.rebuild(navMeshBuildSources, onComplete);
    }

    private IEnumerator<Wait?> updateNavMeshAfterPhysicsStep()
    {
        yield return Yielders.FixedStep;
        updateNavMesh();
    }
}
