using System.Diagnostics.CodeAnalysis;

namespace Redoubt.Engine;

public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>
/// The one test for "is there still something". A destroyed object is not null, so <c>?.</c> and <c>is null</c>
/// do not see that it is gone: ask <c>exists()</c> wherever a reference may outlive its object.
/// </summary>
public static class Existence
{
    public static bool exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static bool exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false };

    /// <summary>For references held by interface.</summary>
    public static bool exists([NotNullWhen(true)] this object? something) =>
        something is not null && something is not IDestroyable { IsDestroyed: true };
}
