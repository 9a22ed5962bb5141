using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows what is inside it with another material, such as in the shade of a rock.</summary>
public sealed class MaterialReplacementTriggerVolume : EnhancedBehaviour
{
    private const int TransparentQueue = 3000;

    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    /// <summary>For what is drawn among the transparent things, as most sprites are. Without it they stay as they are.</summary>
    public Material? transparentQueueReplacementMaterial;

    protected override void onTriggerEnter(Collider other)
    {
        var entering = other.SceneObject;
        if (IsInCacheOrIsBeingPreparedForCached || !Layers.contains(mask, entering.Layer)) return;
        if (entering.getComponentInChildren<SpriteRenderer>(includeInactive: false) is not { } sprite) return;
        if (findReplacementFor(sprite) is not { } replacement) return;
        var changer = entering.getOrCreateComponent<MaterialChanger>();
        if (changer.IsApplied)
        {
            Log.warning($"[{other.Name}] is already shown with the material of another volume", this);
            return;
        }

        changer.sourceMaterial = replacement;
        changer.apply(entering);
    }

    /// <summary>Whatever its layer is now: who goes out of play in here changes it.</summary>
    protected override void onTriggerExit(Collider other)
    {
        if (other.SceneObject.getComponent<MaterialChanger>() is not { sourceMaterial: { } shown } changer) return;
        if (shown == transparentQueueReplacementMaterial) changer.endEffect();
    }

    private Material? findReplacementFor(SpriteRenderer sprite) =>
        MaterialReplacementTracker.getOriginalMaterial(sprite)?.getRenderQueue() == TransparentQueue
            ? transparentQueueReplacementMaterial
            : null;
}
