/*
 * Gives FadeableRenderer a sprite's Alpha, to read as its maximum and to write scaled.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class FadeableSpriteRenderer : FadeableRenderer<SpriteRenderer>
{
    protected override float getAlphaOf(SpriteRenderer renderer) => renderer.Alpha;

    protected override void setAlphaOf(SpriteRenderer renderer, float alpha) => renderer.Alpha = alpha;
}
