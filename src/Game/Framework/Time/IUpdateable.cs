using Redoubt.Engine;

namespace Redoubt;

public interface IUpdateable
{
    /// <summary>The per-frame step.</summary>
    void managedUpdate();

    /// <summary>Whether the step is wanted in this frame.</summary>
    bool isEnabled();
}

/// <summary>A component that the nearest <see cref="UpdateManager"/> above its owner calls each frame.</summary>
public interface IUpdateableBehaviour : IUpdateable
{
    SceneObject Owner { get; }
}
