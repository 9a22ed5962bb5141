using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps its object, with all that is on it and below it, alive across scene loads.</summary>
public sealed class DoNotDestroy : Component
{
    protected override void onFirstActivated() => Scenes.makePermanent(SceneObject);
}
