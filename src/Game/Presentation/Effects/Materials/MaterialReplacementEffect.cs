/*
 * Covers renderers with cached copies of sourceMaterial and uncovers them later. The first apply
 * after a release has initialise list the target's renderers with their original materials;
 * applyReplacementMaterial then enters the effect in the target's MaterialReplacementTracker and
 * covers the listed renderers. endEffect undoes this and gives the copies back to MaterialCache,
 * but keeps the list, so onEnabled can cover the same renderers again; onRelease drops the list
 * too. IsApplied guards both directions. Subclasses can choose the renderers in populateRenderers
 * and the way of showing in cover and uncover.
 */
using System.Runtime.InteropServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Shows a target with another material until the effect is released or switched off. Whoever ends last, the target gets its
/// own materials back, never those of another effect.
/// </summary>
public abstract class MaterialReplacementEffect : Effect
{
    private readonly List<MaterialReplacement> materialReplacements = [];
    private Material? instanceMaterial;
    private bool isInitialised;
    private MaterialReplacementTracker? targetMaterialReplacementTracker;

    /// <summary>
    /// Must be set before apply and stay the same while the effect is on, as endEffect gives the
    /// copies back to the cache under this material.
    /// </summary>
    public Material? sourceMaterial;

    /// <summary>Otherwise all renderers of the target share one copy.</summary>
    public bool createCopyOfSourceMaterialPerRenderer;

    public bool IsApplied { get; private set; }

    /// <summary>Those of the present target.</summary>
    protected ReadOnlySpan<MaterialReplacement> MaterialReplacements => CollectionsMarshal.AsSpan(materialReplacements);

    public override void apply(SceneObject target)
    {
        // Does nothing for a second target until onRelease: the first target's renderers stay
        // listed.
        initialise(target);
        applyReplacementMaterial();
    }

    /// <summary>For a part that the target gets while the effect is on.</summary>
    public virtual void addNewRenderer(Renderer renderer)
    {
        materialReplacements.Add(new(renderer, MaterialReplacementTracker.getOriginalMaterial(renderer)));
        if (IsApplied) replace(materialReplacements.Count - 1);
    }

    /// <summary>Gives the target its own materials back. Reports no completion.</summary>
    public virtual void endEffect()
    {
        if (!IsApplied) return;
        IsApplied = false;
        for (var i = 0; i < materialReplacements.Count; i++)
        {
            var (renderer, original, replacement) = materialReplacements[i];
            // Forgets the copy before it goes back to the cache, so that a later setValue doesn't
            // write to it.
            materialReplacements[i] = new(renderer, original);
            if (renderer.exists()) uncover(renderer, original, replacement!);
            if (createCopyOfSourceMaterialPerRenderer) MaterialCache.addToCache(sourceMaterial!, replacement!);
        }

        targetMaterialReplacementTracker?.remove(this);
        if (instanceMaterial is not null) MaterialCache.addToCache(sourceMaterial!, instanceMaterial);
        instanceMaterial = null;
    }

    public override void onRelease()
    {
        base.onRelease();
        // Before the list is cleared, as endEffect finds in it what to uncover.
        endEffect();
        materialReplacements.Clear();
        isInitialised = false;
    }

    /// <summary>
    /// Lets the tracker find a renderer's own material while this effect covers it; on null the
    /// tracker's search goes on.
    /// </summary>
    internal Material? getOriginalMaterialOf(Renderer renderer)
    {
        foreach (var replacement in materialReplacements)
            if (replacement.Renderer == renderer) return replacement.OriginalMaterial;
        return null;
    }

    /// <summary>Finds the renderers to act on: the target's first one, unless a kind of effect knows better.</summary>
    protected virtual void populateRenderers(SceneObject target, List<Renderer> renderers)
    {
        if (target.getComponentInChildren<Renderer>(includeInactive: false) is { } renderer) renderers.Add(renderer);
    }

    protected virtual void applyReplacementMaterial()
    {
        if (IsApplied) return;
        // Before add, so that an effect which is a DissolveEffect itself isn't among those to
        // abort.
        targetMaterialReplacementTracker!.abortAllDissolveEffects();
        targetMaterialReplacementTracker.add(this);
        IsApplied = true;
        for (var i = 0; i < materialReplacements.Count; i++) replace(i);
    }

    protected virtual void cover(Renderer renderer, Material? original, Material replacement)
    {
        // Read before the assignment below, which puts the replacement in the place of the
        // material that has the mask.
        replacement.takeMaskOf(renderer.SharedMaterial);
        renderer.SharedMaterial = replacement;
        if (original is not null && original.hasValue(ShaderProperty.Colour))
            replacement.setColour(ShaderProperty.Colour, original.getColour(ShaderProperty.Colour));
    }

    /// <summary>
    /// Say A covers a renderer and B covers it after. When A ends, the renderer shows B's copy and
    /// is left alone; when B ends, it gets the group's uncovered material or else the original that
    /// B recorded.
    /// </summary>
    protected virtual void uncover(Renderer renderer, Material? original, Material replacement)
    {
        // Another effect may have covered it since.
        if (renderer.SharedMaterial != replacement) return;
        var group = renderer.SceneObject.getComponentInParents<RendererGroupController>(includeSelf: true);
        renderer.SharedMaterial = group?.getUncoveredMaterial(renderer) ?? original;
    }

    /// <summary>Writes a value into all materials that the effect shows.</summary>
    protected void setValue(int property, float value)
    {
        foreach (var replacement in materialReplacements) replacement.ReplacementMaterial?.setFloat(property, value);
    }

    protected override void onEnabled()
    {
        if (isInitialised && !IsApplied) applyReplacementMaterial();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        endEffect();
    }

    private void initialise(SceneObject target)
    {
        if (isInitialised) return;
        isInitialised = true;
        targetMaterialReplacementTracker = target.getOrCreateComponent<MaterialReplacementTracker>();
        targetMaterialReplacementTracker.abortAllDissolveEffects();
        // The list belongs to the tracker and is emptied at the next taking, so its content is
        // copied at once.
        var renderers = targetMaterialReplacementTracker.takeRendererList();
        populateRenderers(target, renderers);
        foreach (var renderer in renderers)
            materialReplacements.Add(new(renderer, MaterialReplacementTracker.getOriginalMaterial(renderer)));
    }

    private void replace(int index)
    {
        var (renderer, original, _) = materialReplacements[index];
        var replacement = takeReplacementMaterial();
        materialReplacements[index] = new(renderer, original, replacement);
        cover(renderer, original, replacement);
    }

    /// <summary>
    /// For three renderers this takes three copies or one. The shared one is held in
    /// instanceMaterial until endEffect.
    /// </summary>
    private Material takeReplacementMaterial() => createCopyOfSourceMaterialPerRenderer
        ? MaterialCache.getInstance(sourceMaterial!)
        : instanceMaterial ??= MaterialCache.getInstance(sourceMaterial!);
}

/// <summary>Acts on the renderers that a controller on the target names.</summary>
public abstract class MaterialReplacementEffect<T> : MaterialReplacementEffect where T : MaterialReplacementEffectController
{
    protected T? EffectController { get; private set; }

    protected override void populateRenderers(SceneObject target, List<Renderer> renderers)
    {
        EffectController = target.getComponent<T>();
        if (EffectController is not null) renderers.AddRange(EffectController.getRenderers());
        // Covers both a target without the controller and a controller that names no renderers.
        if (renderers.Count == 0) base.populateRenderers(target, renderers);
    }
}
