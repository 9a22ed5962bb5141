using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows the paths below its object.</summary>
public abstract class UnitPathManager : SingletonManager
{
    private readonly List<UnitPath> paths = [];

    /// <summary>Those with at least one of the tags, in the order of the level.</summary>
    public List<UnitPath> getPaths(UnitPathTag pathMask) => paths.FindAll(path => (path.UnitPathTags & pathMask) != 0);

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(paths, includeInactive: false);
    }
}
