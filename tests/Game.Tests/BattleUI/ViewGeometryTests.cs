/*
 * Checks the geometry between an upright in-world rectangle and the camera's view. The constructor
 * sets the camera and lays out the part, then runs a frame before the tests ask CameraManager or
 * the part itself for numbers that can be worked out by hand.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

/// <summary>A part of the interface that lies in the world, 2 units wide and 1 high, in a view of 16 × 9.</summary>
public sealed class ViewGeometryTests : BattleViewTest
{
    private readonly RectTransform part;

    public ViewGeometryTests()
    {
        // This is half the height of the view, which therefore spans -4.5 to 4.5 upwards and -8 to
        // 8 sideways.
        Camera.OrthographicSize = 4.5f;
        var canvas = new SceneObject("Canvas").add<Canvas>(canvas => canvas.Mode = CanvasMode.InWorld);
        part = new SceneObject("Part", canvas.SceneObject).add<RectTransform>(rectangle => rectangle.Size = new(2, 1));
        runFrames();
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(8, 0, 0.5f, 0)]
    [InlineData(-20, -4.5f, -1, -0.5f)]
    [InlineData(-7.5f, 4.25f, -0.25f, 0.25f)]
    public void tellsHowMuchIsOutOfView(float x, float y, float outsideX, float outsideY)
    {
        // The sign names the side and the size is capped at 1. At x = 8 the part spans 7 to 9, so
        // 1 of its 2 units lies outside: 0.5. At x = -20 all of it does: -1.
        var outside = CameraManager.getFractionOutsideFrustumAtWorldSpacePosition(part, new(x, y));
        Assert.Equal(new Vector2(outsideX, outsideY), outside);
    }

    [Fact]
    public void findsThePlaceWhereAllIsOnTheScreen()
    {
        expect(new(7, 4), CameraManager.getWorldSpacePositionToFitRectTransformInFrustum(new(30, 30, 0), part));
        // Without the last argument y would be -4.5 + 0.5 = -4. The 0.3 moves it inwards by half
        // its value, 0.15, to -3.85.
        expect(new(-7, -3.85f), CameraManager.getWorldSpacePositionToFitRectTransformInFrustum(new(-9, -9, 0), part, new(0, 0.3f)));
        expect(new(1, 2), CameraManager.getWorldSpacePositionToFitRectTransformInFrustum(new(1, 2, 0), part));

        static void expect(Vector2 place, Vector3 found) => Assert.True(Vector2.Distance(place, found.asVector2()) < 0.001f, $"{found}");
    }

    [Theory]
    [InlineData(0, 5, 1, 2)]
    [InlineData(5, 0, 2, 3)]
    [InlineData(-5, 0, 0, 1)]
    [InlineData(3, 3, 1, 2)]
    public void knowsTheEdgeThatFacesAPoint(float x, float y, int first, int second)
    {
        // The expected pairs follow the order lower left, upper left, upper right, lower right.
        var corners = new Vector3[4];
        part.getWorldCorners(corners);
        Assert.Equal((corners[first], corners[second]), part.getWorldPositionOfTwoClosestCorners(new(x, y, 0)));
    }
}
