/*
 * Pins down the numeric conventions of MathUtils and of the angle and range helpers: how ties
 * round, which way angles grow and whether a border counts as inside. The tests are independent of
 * each other and mostly compare with values that can be worked out by hand. Only the box test
 * needs a scene object, for its transform.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class MathUtilsTests
{
    /// <summary>
    /// Only one turn is added or taken away: 719 becomes 359, but -400 becomes -40 and stays
    /// negative. The float and the int version must agree.
    /// </summary>
    [Theory]
    [InlineData(-10, 350)]
    [InlineData(370, 10)]
    [InlineData(360, 0)]
    [InlineData(-360, 0)]
    [InlineData(719, 359)]
    [InlineData(-400, -40)]
    public void anglesWrapOnce(float degrees, float expected)
    {
        Assert.Equal(expected, degrees.wrapTo360());
        Assert.Equal((int)expected, ((int)degrees).wrapTo360());
    }

    [Fact]
    public void numbersRoundToTheirGrid()
    {
        // Halves of the grid go away from zero here: 1.25 gives 1.5 and -1.25 gives -1.5.
        Assert.Equal([1.5f, -1.5f, 1], new[] { 1.25f, -1.25f, 1.2f }.Select(MathUtils.roundToNearestHalf));
        // The remainder takes the sign of the divisor, so -0.3 gives 0.7 and not -0.3.
        Assert.Equal(0.7f, MathUtils.getRemainder(-0.3f, 1), 5);
        // A tie goes to the even neighbour here, so 2.5 gives 2, unlike in roundToNearestHalf.
        Assert.Equal([2, 3], new[] { 2.5f, 2.6f }.Select(number => MathUtils.roundToNearest(number, 1)));
        Assert.Equal([67.5f, 22.5f], new[] { 45f, 0 }.Select(number => MathUtils.roundToNearest(number, 22.5f, 45)));
        // Equal text doesn't decide whether a range shrinks to one number: 0.99 and 1.01 both
        // print as 1.0 and still keep the arrow.
        Assert.Equal(["2.0->5.0", "1.0", "1.0->1.0"],
            new Range[] { new(2, 5), new(1.04f, 1.06f), new(0.99f, 1.01f) }.Select(range => $"{range}"));
        // Fractions outside 0 to 1 are clamped, so 1.5 gives the upper end 10 and -0.5 the lower
        // end 0.
        Assert.Equal([10, 0, 5], new[] { 1.5f, -0.5f, 0.5f }.Select(new Range(0, 10).getFractionalValue));
    }

    [Fact]
    public void anglesGrowTowardsTheRight()
    {
        // The last argument says which side is right; a direction to the left gives 270 and not
        // -90.
        float angleTo(float x, float z) => Vector3.UnitZ.angleAroundYAxis(new(x, 0, z), Vector3.UnitX);
        Assert.Equal([0, 90, 180, 270], new[] { angleTo(0, 1), angleTo(1, 0), angleTo(0, -1), angleTo(-1, 0) });
    }

    /// <summary>
    /// The rectangle reaches 2 sideways and 1 upwards from its centre. Angle 0 points up and grows
    /// to the right, so 225 degrees runs down to the left and meets the lower edge first, at (-1,
    /// -1).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(MathF.PI / 2, 2, 0)]
    [InlineData(MathF.PI * 1.25f, -1, -1)]
    public void aRayLeavesARectangleAtItsEdge(float angle, float x, float y)
    {
        var point = MathUtils.getPointOnEdgeOfRect(new(4, 2), angle);
        Assert.Equal((x, y), (MathF.Round(point.X, 4), MathF.Round(point.Y, 4)));
    }

    [Fact]
    public void linesMeetCirclesAndPlanes()
    {
        // The line crosses the circle at x = -1 and x = 1, and the point nearer to the last
        // argument is returned. At height 1 it only touches, which still counts.
        Vector2? meet(float height) => MathUtils.getClosestLineAndCircleIntersection(Vector2.Zero, 1, new(-3, height), new(3, height));
        Assert.Equal(new Vector2(1, 0), meet(0));
        Assert.Equal(new Vector2(0, 1), meet(1));
        Assert.Null(meet(1.1f));

        // Two steps along the direction lead from height 4 down to 0, hence z = 4. A direction
        // parallel to the plane, as below, gives no hit.
        Assert.True(MathUtils.linePlaneIntersection(out var hit, new(1, 4, 0), new(0, -2, 2), Vector3.UnitY, Vector3.Zero));
        Assert.Equal(new(1, 0, 4), hit);
        Assert.False(MathUtils.linePlaneIntersection(out _, new(1, 4, 0), Vector3.UnitX, Vector3.UnitY, Vector3.Zero));
    }

    [Fact]
    public void aTurnedAndStretchedBoxHoldsItsInsideOnly()
    {
        var box = new SceneObject("Box").Transform;
        box.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);
        box.LocalScale = new(1, 1, 3);
        // The quarter turn lays the stretched z axis along world x, where the box now reaches 1.5,
        // while along world z it reaches only 0.5. A point exactly on the surface, as in the last
        // check, is outside.
        Assert.True(MathUtils.isPointInOBB(box, Vector3.Zero, Vector3.One, new(1.4f, 0, 0)));
        Assert.False(MathUtils.isPointInOBB(box, Vector3.Zero, Vector3.One, new(0, 0, 1.4f)));
        Assert.False(MathUtils.isPointInOBB(box, Vector3.Zero, Vector3.One, new(0, 0.5f, 0)));
    }
}
