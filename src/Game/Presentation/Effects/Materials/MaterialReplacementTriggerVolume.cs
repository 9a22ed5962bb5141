using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows what is inside it with another material, such as in the shade of a rock.</summary>
public sealed class MaterialReplacementTriggerVolume : EnhancedBehaviour
{
    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    public Material? replacementMaterial;

    protected override void onTriggerEnter(Collider other)
    {
        var entering = other.SceneObject;
        if (IsInCacheOrIsBeingPreparedForCached || replacementMaterial is null || !Layers.contains(mask, entering.Layer)) return;
        if (entering.getComponentInChildren<SpriteRenderer>(includeInactive: false) is null) return;
        var changer = entering.getOrCreateComponent<MaterialChanger>();
        if (changer.IsApplied)
        {
            Log.warning($"[{other.Name}] is already shown with the material of another volume", this);
            return;
        }

        changer.sourceMaterial = replacementMaterial;
        changer.apply(entering);
    }

    protected override void onTriggerExit(Collider other)
    {
        if (Layers.contains(mask, other.SceneObject.Layer)) other.SceneObject.getComponent<MaterialChanger>()?.endEffect();
    }
}
