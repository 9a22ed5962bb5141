/*
 * Checks turning, parenting and conversion to local space by comparing positions within a small
 * tolerance.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public sealed class TransformTests : EngineTest
{
    [Fact]
    public void aPositiveTurnAboutUpTakesForwardTowardRight()
    {
        var transform = new SceneObject("thing").Transform;
        transform.rotate(Vector3.UnitY, 90);
        assertNear(Vector3.UnitX, transform.Forward);
    }

    [Fact]
    public void childrenFollowAndKeepTheirWorldPlaceWhenMovedToAnotherParent()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        child.Transform.LocalPosition = new Vector3(0, 0, 1);
        parent.Transform.LocalScale = new Vector3(2, 2, 2);
        parent.Transform.rotate(Vector3.UnitY, 90);
        parent.Transform.Position = new Vector3(5, 0, 0);
        // The child's (0, 0, 1) is doubled to (0, 0, 2), turned to (2, 0, 0) and moved by 5, which
        // gives 7. The next line goes the same way backwards.
        assertNear(new Vector3(7, 0, 0), child.Transform.Position);
        assertNear(new Vector3(0, 0, 1), parent.Transform.toLocalPoint(new Vector3(7, 0, 0)));

        // Leaving the parent keeps place and size in the world, so the child takes over the scale
        // of 2.
        child.setParent(null);
        assertNear(new Vector3(7, 0, 0), child.Transform.Position);
        assertNear(new Vector3(2, 2, 2), child.Transform.Scale);
    }

    [Fact]
    public void aFlatScaleGivesNoInvalidNumbers()
    {
        var transform = new SceneObject("flat").Transform;
        transform.LocalScale = new Vector3(1, 0, 1);
        // Dividing 9 by the scale of 0 would give infinity; that axis must come out as 0.
        assertNear(new Vector3(3, 0, 4), transform.toLocalPoint(new Vector3(3, 9, 4)));
    }

    /// <summary>
    /// A result with NaN fails too, since comparing NaN with the tolerance is false.
    /// </summary>
    private static void assertNear(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-5f, $"expected {expected}, got {actual}");
}
