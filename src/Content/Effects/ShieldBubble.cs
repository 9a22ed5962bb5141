/*
 * Shows a glowing glass bubble that grows to fit the unit it is applied to. onCreated adds the
 * renderer, apply starts the growth from nothing, and onRelease stops it. The painted picture is
 * one unit wide, so the scale is also the bubble's width in units.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Swells up around whatever a shield protects, until the shield is released.</summary>
internal sealed class ShieldBubble : Effect
{
    /// <summary>One unit wide.</summary>
    public static readonly Sprite Picture = PaintedSprite.make("Shield bubble", new Painting(), new(100), pixelsPerUnit: 100);

    private const float SwellTime = 0.35f;

    /// <summary>Around the unit's collider, which is smaller than its picture.</summary>
    private const float Margin = 1.5f;

    /// <summary>
    /// Kept so that a running growth can be stopped before a new one starts or when the effect is
    /// released.
    /// </summary>
    private Tween swelling;

    public override void apply(SceneObject target)
    {
        swelling.kill();
        LocalScale = Vector3.Zero;
        // A target without a Unit counts as 0 and gets a bubble 1.5 wide; a collider of 2 gives
        // 3.5.
        var size = target.getComponent<Unit>()?.getMaxColliderBoundSize() ?? 0;
        swelling = Transform.scaleTo(size + Margin, SwellTime).withEase(Ease.OutBack);
    }

    public override void onRelease()
    {
        base.onRelease();
        swelling.kill();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.add<SpriteRenderer>(bubble =>
        {
            (bubble.Sprite, bubble.SharedMaterial) = (Picture, BattleEffects.Glowing);
            bubble.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        });
    }

    /// <summary>Thin glass: one sees most of it at the rim, and the sky in it.</summary>
    private sealed record Painting : IPainting
    {
        /// <summary>
        /// Hides the bubble's own Margin inside this record; the two are unrelated.
        /// </summary>
        public float Margin => 0;

        public void paint(SKCanvas canvas, Vector2 size)
        {
            var middle = new SKPoint(size.X / 2, size.Y / 2);
            // Leaves one pixel at the edge for smoothing: a width of 100 gives 49.
            var radius = size.X / 2 - 1;
            var colour = Palette.Cyan;
            using (var glass = SKShader.CreateRadialGradient(middle, radius,
                [colour.skia(0.03f), colour.skia(0.07f), colour.skia(0.22f), colour.skia(0.62f), colour.skia(0)],
                [0, 0.55f, 0.86f, 0.965f, 1], SKShaderTileMode.Clamp))
            using (var paint = new SKPaint { Shader = glass, IsAntialias = true })
                canvas.DrawCircle(middle, radius, paint);
            using var sky = SKShader.CreateRadialGradient(new(size.X * 0.34f, size.Y * 0.26f), radius * 0.42f,
                [Palette.CyanLight.skia(0.3f), colour.skia(0)], SKShaderTileMode.Clamp);
            // Disposed before the shader it uses, as using declarations end in reverse order.
            using var shine = new SKPaint { Shader = sky, IsAntialias = true };
            canvas.DrawOval(size.X * 0.34f, size.Y * 0.26f, radius * 0.36f, radius * 0.24f, shine);
        }
    }
}
