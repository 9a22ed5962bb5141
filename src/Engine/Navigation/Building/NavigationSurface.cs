namespace Redoubt.Engine;

/// <summary>
/// The ground of a level. Its transform gives the ground plane; the outlines and volumes below it say where one can walk.
/// </summary>
public class NavigationSurface : Component
{
    /// <summary>The meshes; empty until the first rebuild.</summary>
    public NavigationData? Data { get; private set; }

    /// <summary>Adds what the active outlines and volumes below this object contribute.</summary>
    public void collectSources(List<NavigationSource> into)
    {
        var outlines = new List<NavigationOutline>();
        SceneObject.getComponentsInChildren(outlines, includeInactive: false);
        // Ground comes first, since what comes later marks over it.
        foreach (var outline in outlines)
            if (outline.Enabled && outline.IsGround) into.Add(outline.toSource());
        foreach (var outline in outlines)
            if (outline.Enabled && !outline.IsGround) into.Add(outline.toSource());

        var volumes = new List<NavigationModifierVolume>();
        SceneObject.getComponentsInChildren(volumes, includeInactive: false);
        foreach (var volume in volumes)
            if (volume.Enabled) into.Add(volume.toSource());
    }

    protected internal override void onCreated()
    {
        base.onCreated();
        Data = new NavigationData(new NavigationFrame(Transform.Position, Transform.Rotation));
    }

    protected internal override void onDestroyed()
    {
        Data?.cancelRebuilds();
        base.onDestroyed();
    }
}
