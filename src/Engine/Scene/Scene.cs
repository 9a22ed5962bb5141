namespace Redoubt.Engine;

public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>While a scene is built its objects sleep; all created hooks run when it stands complete.</summary>
    internal bool IsUnderConstruction { get; set; }

    public override string ToString() => Name;
}
