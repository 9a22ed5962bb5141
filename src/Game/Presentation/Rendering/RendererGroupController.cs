using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// All renderers of an object and its descendants as one: for moving them in the drawing order, for hiding them, and for
/// private copies of their materials. Renderers that are added later don't belong to it.
/// </summary>
public sealed class RendererGroupController : EnhancedBehaviour
{
    private readonly List<Renderer> renderers = [];
    private readonly List<Member> members = [];
    private List<ParticleSystemController>? particleSystemControllers;
    private bool automaticallyRestoreLayersOnRelease;
    private bool isInitialised;

    public List<Renderer> rendersToExclude = [];

    /// <summary>The change in force. Changes don't add up: the last one counts, and restoring undoes all.</summary>
    public RenderLayerDesc? CurrentRenderDescOverride { get; private set; }

    public IReadOnlyList<Renderer> listRenderers()
    {
        initialise();
        return renderers;
    }

    public void initialise()
    {
        if (isInitialised) return;
        isInitialised = true;
        SceneObject.getComponentsInChildren(renderers, includeInactive: true);
        renderers.RemoveAll(rendersToExclude.Contains);
        foreach (var renderer in renderers) members.Add(new(renderer));
    }

    public void overrideRenderLayers(RenderLayerDesc? renderLayerDesc, bool automaticallyRestoreLayersOnRelease)
    {
        if (renderLayerDesc is null) return;
        initialise();
        foreach (var renderer in renderers)
        {
            if (renderLayerDesc.Propagation == RenderChangePropagation.Sprites && renderer is not SpriteRenderer) continue;
            renderer.SortingOrder = renderLayerDesc.SortingOrder ?? renderer.SortingOrder;
            renderer.SortingLayerId = renderLayerDesc.SortingLayerId ?? renderer.SortingLayerId;
        }

        if (particleSystemControllers is not null && renderLayerDesc.SortingOrder is { } order)
            foreach (var controller in particleSystemControllers) controller.RenderOrderInLayer = order;
        this.automaticallyRestoreLayersOnRelease = automaticallyRestoreLayersOnRelease;
        CurrentRenderDescOverride = renderLayerDesc;
    }

    /// <summary>Back to the order that the renderers were made with.</summary>
    public void restoreAllRenderLayers()
    {
        foreach (var member in members)
            (member.Renderer.SortingOrder, member.Renderer.SortingLayerId) = (member.Order, member.LayerId);
        if (particleSystemControllers is not null)
            foreach (var controller in particleSystemControllers) controller.restoreDefaultRenderingOrder();
        CurrentRenderDescOverride = null;
    }

    /// <summary>Particles that belong to the object for a while follow its order, never its layer.</summary>
    public void addParticleSystemController(ParticleSystemController controller) => (particleSystemControllers ??= []).Add(controller);

    public void removeParticleSystemController(ParticleSystemController controller) => particleSystemControllers?.Remove(controller);

    public void disableAllRenderers()
    {
        initialise();
        foreach (var renderer in renderers) renderer.Enabled = false;
    }

    /// <summary>For an owner that takes the object from the pool after hiding it: a release changes nothing here.</summary>
    public void resetRenderersEnabledStatus()
    {
        foreach (var member in members) member.Renderer.Enabled = member.IsEnabled;
    }

    /// <summary>
    /// The renderer's private material, shared by all who ask for it. While an effect covers the renderer with a material
    /// of its own, the private one waits below.
    /// </summary>
    public Material? requestStartUsingInstanceMaterial(Renderer renderer)
    {
        if (find(renderer) is not { } member) return null;
        if (member.Instance is null)
        {
            if (member.SharedMaterial is not { } shared)
            {
                logError($"Shared material of renderer [{renderer.Name}] is null");
                return null;
            }

            member.Instance = MaterialCache.getInstance(shared);
            if (renderer.SharedMaterial == shared) renderer.SharedMaterial = member.Instance;
        }

        member.Users++;
        return member.Instance;
    }

    public void requestStopUsingInstanceMaterial(Renderer renderer)
    {
        if (IsInCache || find(renderer) is not { } member) return;
        if (member.Users <= 0) logError("No interest registered, cannot remove");
        else if (--member.Users == 0) release(member);
    }

    public bool isBeingUsed(Renderer renderer) => find(renderer) is { Users: > 0 };

    /// <summary>What the renderer shows when no effect covers it; none for a renderer outside the group.</summary>
    public Material? getUncoveredMaterial(Renderer renderer) =>
        find(renderer) is { } member ? member.Instance ?? member.SharedMaterial : null;

    /// <summary>What the renderer was made with.</summary>
    public Material? getSharedMaterial(Renderer renderer) => find(renderer)?.SharedMaterial;

    public void restoreAllMaterials()
    {
        foreach (var member in members) release(member);
    }

    public override void onRelease()
    {
        base.onRelease();
        if (CurrentRenderDescOverride is not null && automaticallyRestoreLayersOnRelease) restoreAllRenderLayers();
        restoreAllMaterials();
    }

    protected override void onCreated()
    {
        base.onCreated();
        initialise();
    }

    private static void release(Member member)
    {
        member.Users = 0;
        if (member.Instance is not { } instance) return;
        member.Instance = null;
        if (member.Renderer.SharedMaterial == instance) member.Renderer.SharedMaterial = member.SharedMaterial;
        MaterialCache.addToCache(member.SharedMaterial!, instance);
    }

    private Member? find(Renderer renderer)
    {
        foreach (var member in members)
            if (member.Renderer == renderer) return member;
        return null;
    }

    /// <summary>A renderer as it was made.</summary>
    private sealed class Member(Renderer renderer)
    {
        public Renderer Renderer => renderer;

        public bool IsEnabled { get; } = renderer.Enabled;

        public int LayerId { get; } = renderer.SortingLayerId;

        public int Order { get; } = renderer.SortingOrder;

        public Material? SharedMaterial { get; } = MaterialReplacementTracker.getOriginalMaterial(renderer);

        public Material? Instance { get; set; }

        public int Users { get; set; }
    }
}
