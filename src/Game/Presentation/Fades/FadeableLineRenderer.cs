/*
 * Gives FadeableRenderer a line's Alpha, to read as its maximum and to write scaled.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class FadeableLineRenderer : FadeableRenderer<LineRenderer>
{
    protected override float getAlphaOf(LineRenderer renderer) => renderer.Alpha;

    protected override void setAlphaOf(LineRenderer renderer, float alpha) => renderer.Alpha = alpha;
}
