/*
 * Checks where layouts put their children and how a new size passes from an inner layout to an
 * outer one. The tests build boxes, run frames so that the layouts do their work, and read the
 * resulting rectangles.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class LayoutTests : CanvasTest
{
    // Places of three children of 10 × 10, 20 × 30 and 30 × 20 from the lower left of a rectangle of 100 × 100.
    [Theory]
    [InlineData("row", "5,85 20,65 45,75")]
    [InlineData("row centred", "15,45 30,35 55,40")]
    [InlineData("column", "5,85 5,50 5,25")]
    [InlineData("grid", "5,70 45,70 5,40")]
    public void childrenGetTheirPlaces(string kind, string expected)
    {
        var box = add<RectTransform>(Canvas.SceneObject, "box", 0, 0, 100, 100).SceneObject;
        foreach (var (width, height) in new[] { (10, 10), (20, 30), (30, 20) }) add<RectTransform>(box, "child", 0, 0, width, height);
        // An inactive child takes no place; in the centred row even its spacing would shift the
        // others.
        new SceneObject("hidden", box, active: false).add<RectTransform>();
        LayoutGroup layout = kind.Split(' ')[0] switch
        {
            "row" => box.add<HorizontalLayout>(),
            "column" => box.add<VerticalLayout>(),
            _ => box.add<GridLayout>(g => g.CellSize = new(35, 25)),
        };
        layout.Padding = new(5);
        layout.Spacing = new(5);
        if (kind.EndsWith("centred")) layout.Alignment = new(0.5f);
        runFrames();
        var corners = box.Children.Take(3).Select(child => cornersOf(child.getComponent<RectTransform>()!)[0]);
        // In the row the second child has x = 5 + 10 + 5 = 20 and y = 100 − 5 − 30 = 65, as
        // children hang from the top. Centred, the row is 70 wide and begins at (100 − 70) / 2 =
        // 15. The grid has room for two cells of 35, so the third child begins a new line.
        Assert.Equal(expected, string.Join(' ', corners.Select(corner => $"{corner.X},{corner.Y}")));
    }

    [Fact]
    public void anOuterLayoutSeesTheNewSizeOfAnInnerOneInTheSameFrame()
    {
        var outer = add<VerticalLayout>(Canvas.SceneObject, "outer", 0, 0, 0, 0);
        outer.FitsHeight = true;
        var inner = add<VerticalLayout>(outer.SceneObject, "inner", 0, 0, 50, 0);
        inner.FitsHeight = true;
        runFrames();
        add<RectTransform>(inner.SceneObject, "new", 0, 0, 10, 70);
        // The inner box must reach 70 before the outer one is measured, or the outer would keep
        // its old height.
        runFrames();
        Assert.Equal(70, outer.Rectangle.Height);
    }
}
