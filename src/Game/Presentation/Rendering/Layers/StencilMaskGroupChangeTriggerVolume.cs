using Redoubt.Engine;

namespace Redoubt;

/// <summary>Hides what is inside it wherever a stencil id has been left in the picture, such as below a pipeline.</summary>
public sealed class StencilMaskGroupChangeTriggerVolume : EnhancedBehaviour
{
    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    public int stencilValue = -1;

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (stencilValue == -1)
            logError("Stencil value not set, not applying");
        else if (Layers.contains(mask, other.SceneObject.Layer))
            other.SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>().overrideStencilValue(stencilValue);
    }

    /// <summary>
    /// Whatever its layer is now: who goes out of play in here changes it. The dead fall where they stood, and stay hidden until the pool
    /// takes them back.
    /// </summary>
    protected override void onTriggerExit(Collider other)
    {
        if (other.SceneObject.getComponent<AttackableTarget>() is { Health: <= 0 }) return;
        if (other.SceneObject.getComponent<MaterialGroupStencilValueController>() is { } masked && masked.CurrentStencilValueOverride == stencilValue)
            masked.restoreAllStencilValues();
    }
}
