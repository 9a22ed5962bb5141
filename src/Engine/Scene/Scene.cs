namespace Redoubt.Engine;

public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsLoaded { get; internal set; }

    /// <summary>Higher for each scene that is built.</summary>
    internal int Number { get; init; }

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>
    /// Its first activations are still to come: they follow the input of the frame after the one that built it.
    /// </summary>
    internal bool IsFresh => Time.FrameCount <= FrameOfCreation + 1;

    internal int FrameOfCreation { get; init; } = int.MinValue;

    /// <summary>
    /// Nothing in it becomes active: while a scene is built, as all created hooks run when it stands complete,
    /// and while it is destroyed, when hooks may still make objects.
    /// </summary>
    internal bool IsAsleep { get; set; }

    public override string ToString() => Name;
}
