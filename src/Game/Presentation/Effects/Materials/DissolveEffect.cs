using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Lets a sprite dissolve, or appear out of nothing. What it ends with stays in sight until the effect is released, so that a
/// dead unit doesn't flash up once more.
/// </summary>
public sealed class DissolveEffect : DissolvingSkinEffect
{
    private const float SmallestUVScale = 1;

    /// <summary>How fine the pattern is on a sprite one unit across.</summary>
    private const float BaseUVScale = 10;

    /// <summary>The pattern's change for each further unit.</summary>
    private const float UvScaleFactorChangerPerSpriteWidthChange = -4;

    private static readonly int uvScaleFactorID = ShaderProperty.idOf("_UvScaleFactor");
    private static readonly int uvOffsetID = ShaderProperty.idOf("_uvOffset");

    private readonly Action onDissolveTweenCompleteAction;
    private SpriteRenderer? spriteRender;
    private Vector2 startScreenSpacePosition;

    /// <summary>The sprite appears.</summary>
    public bool reverseEffect;

    public float dissolveTime = 1.5f;

    public DissolveEffect() => onDissolveTweenCompleteAction = onEffectComplete;

    public void abort()
    {
        stop();
        onEffectComplete();
        endEffect();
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

    protected override void begin()
    {
        spriteRender = null;
        if (!Target.exists())
        {
            onEffectComplete();
            return;
        }

        replaceMaterials();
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
        var uvScale = BaseUVScale + (MathF.Max(size.X, size.Y) - 1) * UvScaleFactorChangerPerSpriteWidthChange;
        setValue(uvScaleFactorID, MathF.Max(uvScale, SmallestUVScale));
        DissolveAmount = reverseEffect ? 1 : 0;
        dissolveTo(reverseEffect ? 0 : 1, dissolveTime, onDissolveTweenCompleteAction);
        tint(dissolveTime);
    }

    private Vector2 getScreenSpacePosition() =>
        Camera.Main?.worldToViewport(spriteRender!.Transform.Position with { Z = 0 }).asVector2() ?? default;
}
