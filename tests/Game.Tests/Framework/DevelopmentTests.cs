/*
 * Counts the debug lines that are alive after each frame.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests;

public sealed class DevelopmentTests : GameTest
{
    [Fact]
    public void outlinesStayAsLongAsAsked()
    {
        Vector3[] points = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY];
        DebugDraw.drawPath(points, Colour.White);
        Assert.Equal(2, DebugLines.Count);
        // Three points give 2 lines as an open path and 3 when closed; a box has 12 edges. The
        // path has no duration and lasts one frame, the others 0.05 seconds.
        DebugDraw.drawClosedPolygonOutline(points, Colour.White, 0.05f);
        DebugDraw.drawOBB(new SceneObject("Box").Transform, default, Vector3.One, Colour.White, 0.05f);
        Assert.Equal(2 + 3 + 12, DebugLines.Count);
        runFrames();
        Assert.Equal(3 + 12, DebugLines.Count);
        runFrames(3);
        Assert.Equal(0, DebugLines.Count);
    }
}
