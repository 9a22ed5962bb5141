using Redoubt.Engine;

namespace Redoubt;

/// <summary>Marks an object that only developers get to see.</summary>
public sealed class DestroyIfNotDebugBuild : Component
{
    protected override void onCreated()
    {
        if (!Log.IsDevelopment) SceneObject.destroy();
    }
}
