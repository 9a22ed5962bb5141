using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Plays, stops and tunes all particle systems of an effect as one. They are those on its object and its active descendants;
/// they never start by themselves.
/// </summary>
public partial class ParticleSystemController : CompRefEnhancedBehaviour, IStencilMaskable
{
    private readonly List<ParticleSystemDefaults> particleSystemDefaults = [];
    private readonly List<ParticleRenderer> particleSystemRenderers = [];
    private MaterialGroupStencilValueController? materialGroupStencilValueController;
    private bool hasChosenSystems;

    /// <summary>Found when left empty. Chosen ones take along the systems below them.</summary>
    public List<ParticleSystem> particleSystems = [];

    /// <summary>Systems that collide with planes get the level's ground as their first one.</summary>
    public bool collideWithSceneBase;

    /// <summary>
    /// The sprite that particles come from where a system asks for one: the nearest one above, or that of the unit above,
    /// unless set.
    /// </summary>
    public SpriteRenderer? EmissionSpriteRenderer
    {
        get
        {
            if (!field.exists())
            {
                field = SceneObject.getComponentInParents<SpriteRenderer>(includeSelf: false)
                    ?? SceneObject.getComponentInParents<SingleSpriteAnimationManager>(includeSelf: false)?.SpriteRenderer;
            }

            if (field is null) logError("Could not find spriteRenderer on parent for particle system");
            return field;
        }
        set;
    }

    public bool IsEmissionSpriteRendererRequired
    {
        get
        {
            foreach (var system in particleSystems)
                if (system.Shape is { IsEnabled: true, Kind: ParticleShapeKind.Sprite }) return true;
            return false;
        }
    }

    public void setStencilValue(int stencilValue) => findStencilController().overrideStencilValue(stencilValue);

    /// <summary>What hides the particles at the moment; none unless it was set here.</summary>
    public int? getCurrentStencilOverride() => materialGroupStencilValueController?.CurrentStencilValueOverride;

    /// <summary>What hides the other one hides the particles too.</summary>
    public void hideLike(MaterialGroupStencilValueController? other)
    {
        if (other?.CurrentStencilValueOverride != getCurrentStencilOverride()) findStencilController().hideLike(other);
    }

    /// <summary>Rate, size and drawing order become as authored. Who changes anything else sets it at each use.</summary>
    public override void onRelease()
    {
        base.onRelease();
        emittingSprite = null;
        foreach (var (system, rate, multiplier, size, _, _) in particleSystemDefaults)
        {
            system.stop(hasChosenSystems);
            system.clear();
            (system.Rate, system.RateMultiplier, system.StartSize) = (rate, multiplier, size);
        }

        restoreDistortions();
        restoreDefaultRenderingOrder();
        EmissionSpriteRenderer = null;
    }

    protected override void onCreated()
    {
        base.onCreated();
        hasChosenSystems = particleSystems.Count > 0;
        if (!hasChosenSystems) SceneObject.getComponentsInChildren(particleSystems, includeInactive: false);
        foreach (var system in particleSystems)
        {
            waitForPlay(system);
            var renderer = system.Renderer;
            if (renderer is not null) particleSystemRenderers.Add(renderer);
            particleSystemDefaults.Add(
                new(system, system.Rate, system.RateMultiplier, system.StartSize, renderer?.SortingOrder ?? 0, renderer?.SortingLayerId ?? 0));
        }

        findDistortions();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (!collideWithSceneBase) return;
        foreach (var system in particleSystems)
            if (system.Collision is { IsEnabled: true, Kind: ParticleCollisionKind.Planes })
                system.Collision.setPlane(0, SceneManager.Instance.BaseTransform);
    }

    private void waitForPlay(ParticleSystem system)
    {
        system.PlaysWhenActivated = false;
        if (!hasChosenSystems) return;
        var companions = new List<ParticleSystem>();
        system.SceneObject.getComponentsInChildren(companions, includeInactive: true);
        foreach (var companion in companions) companion.PlaysWhenActivated = false;
    }

    private MaterialGroupStencilValueController findStencilController() =>
        materialGroupStencilValueController ??= SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>();

    private readonly record struct ParticleSystemDefaults(
        ParticleSystem System, ParticleValue Rate, float RateMultiplier, ParticleValue StartSize, int SortingOrder, int SortingLayerId);
}
