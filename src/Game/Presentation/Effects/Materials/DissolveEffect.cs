using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Lets a sprite dissolve, or appear out of nothing. What it ends with stays in sight until the effect is released, so that a
/// dead unit doesn't flash up once more.
/// </summary>
public sealed class DissolveEffect : MaterialReplacementEffect<MaterialReplacementEffectController>
{
    private const float SmallestUVScale = 1;

    private static readonly int dissolveAmountID = ShaderProperty.idOf("_DissolveAmount");
    private static readonly int uvScaleFactorID = ShaderProperty.idOf("_UvScaleFactor");
    private static readonly int uvOffsetID = ShaderProperty.idOf("_uvOffset");

    private readonly Action beginAction;
    private readonly Action onDissolveTweenCompleteAction;
    private SceneObject? target;
    private SpriteRenderer? spriteRender;
    private Tween delayTween;
    private Tween dissolveTween;
    private Tween colourTween;
    private ColourChanger? colourChanger;
    private Vector2 startScreenSpacePosition;
    private float dissolveAmount;

    /// <summary>How fine the pattern is on a sprite one unit across.</summary>
    public float baseUVScale = 10;

    /// <summary>The pattern's change for each further unit.</summary>
    public float uvScaleFactorChangerPerSpriteWidthChange = -4;

    /// <summary>The sprite appears.</summary>
    public bool reverseEffect;

    public float dissolveTime = 1.5f;

    public float delay;

    /// <summary>The sprite's colour over the dissolve time.</summary>
    public Gradient? baseColorTint;

    public DissolveEffect()
    {
        beginAction = begin;
        onDissolveTweenCompleteAction = onEffectComplete;
    }

    public override void apply(SceneObject target)
    {
        stop();
        this.target = target;
        if (delay > 0) delayTween = Tweens.after(delay, beginAction).boundTo(this);
        else begin();
    }

    public void abort()
    {
        stop();
        onEffectComplete();
        endEffect();
    }

    public override void onRelease()
    {
        base.onRelease();
        stop();
        target = null;
    }

    protected override void onDisabled()
    {
        stop();
        base.onDisabled();
    }

    protected override void onAfterFrame()
    {
        if (!IsApplied || !spriteRender.exists()) return;
        // The pattern lies on the screen and has to move with the sprite.
        var moved = getScreenSpacePosition() - startScreenSpacePosition;
        foreach (var replacement in MaterialReplacements)
            replacement.ReplacementMaterial?.setVector(uvOffsetID, new(moved, 0, 0));
    }

    private void begin()
    {
        if (!target.exists())
        {
            onEffectComplete();
            return;
        }

        base.apply(target);
        spriteRender = MaterialReplacements.IsEmpty ? null : MaterialReplacements[0].Renderer as SpriteRenderer;
        if (spriteRender is null)
        {
            logError("No sprite renderer to dissolve");
            onEffectComplete();
            return;
        }

        spriteRender.Enabled = true;
        if (spriteRender.Alpha == 0) spriteRender.Alpha = 1;
        startScreenSpacePosition = getScreenSpacePosition();
        var size = spriteRender.Bounds.Size;
        var uvScale = baseUVScale + (MathF.Max(size.X, size.Y) - 1) * uvScaleFactorChangerPerSpriteWidthChange;
        setValue(uvScaleFactorID, MathF.Max(uvScale, SmallestUVScale));
        setDissolveAmount(reverseEffect ? 1 : 0);
        dissolveTween = Tweens
            .to(this, static effect => effect.dissolveAmount, static (effect, amount) => effect.setDissolveAmount(amount),
                reverseEffect ? 0 : 1, dissolveTime)
            .onComplete(onDissolveTweenCompleteAction);
        if (baseColorTint is null) return;
        colourChanger ??= new() { colorGradient = baseColorTint, transitionTime = dissolveTime };
        colourTween = colourChanger.apply(MaterialReplacements[0].ReplacementMaterial!, null);
    }

    private void stop()
    {
        delayTween.kill();
        dissolveTween.kill();
        colourTween.kill();
        spriteRender = null;
    }

    private void setDissolveAmount(float amount)
    {
        dissolveAmount = amount;
        setValue(dissolveAmountID, amount);
    }

    private Vector2 getScreenSpacePosition() =>
        Camera.Main?.worldToViewport(spriteRender!.Transform.Position with { Z = 0 }).asVector2() ?? default;
}
