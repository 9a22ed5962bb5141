using Redoubt.Engine;

namespace Redoubt;

/// <summary>Puts everything that enters it back to its own place in the drawing order.</summary>
public sealed class RendererGroupLayerControllerResetTriggerVolume : EnhancedBehaviour
{
    protected override void onTriggerEnter(Collider other)
    {
        if (!IsInCache) other.SceneObject.getOrCreateComponent<RendererGroupController>().restoreAllRenderLayers();
    }
}
