namespace Redoubt.Engine;

/// <summary>A requested load or unload; a routine can wait for it with <see cref="Wait.until"/>.</summary>
public sealed class SceneOperation
{
    internal SceneOperation(Kind what, string sceneName) => (What, SceneName) = (what, sceneName);

    internal enum Kind { LoadSingle, LoadAdditive, Unload }

    public string SceneName { get; }

    public bool IsDone { get; internal set; }

    internal Kind What { get; }
}
