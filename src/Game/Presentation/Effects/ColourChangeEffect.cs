using Redoubt.Engine;

namespace Redoubt;

/// <summary>Changes the colour of one renderer. The colour stays until the effect is released.</summary>
public sealed class ColourChangeEffect : Effect
{
    private readonly Action onCompleteAction;
    private RendererGroupController? group;
    private Renderer? colouredRenderer;
    private Tween tween;

    public ColourChanger colourChanger = new();

    /// <summary>The target's first one unless set.</summary>
    public Renderer? targetRenderer;

    public ColourChangeEffect() => onCompleteAction = onEffectComplete;

    public override void apply(SceneObject target)
    {
        restore();
        colouredRenderer = targetRenderer ?? target.getComponentInChildren<Renderer>(includeInactive: true);
        group = colouredRenderer is null ? null : findGroup(colouredRenderer, target);
        if (group?.requestStartUsingInstanceMaterial(colouredRenderer!) is { } material)
        {
            tween = colourChanger.apply(material, onCompleteAction).boundTo(this);
            return;
        }

        group = null;
        onEffectComplete();
    }

    public override void onRelease()
    {
        base.onRelease();
        restore();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        restore();
    }

    private static RendererGroupController findGroup(Renderer renderer, SceneObject target) =>
        renderer.SceneObject.getComponentInParents<RendererGroupController>(includeSelf: true)
        ?? (renderer.SceneObject.isBelow(target) ? target : renderer.SceneObject).add<RendererGroupController>();

    private void restore()
    {
        tween.kill();
        // The group may have been released first, which takes the material back.
        if (group.exists() && group.isBeingUsed(colouredRenderer!))
        {
            // Others may go on using it.
            colourChanger.undo(group.getSharedMaterial(colouredRenderer!)!);
            group.requestStopUsingInstanceMaterial(colouredRenderer!);
        }

        group = null;
    }
}
