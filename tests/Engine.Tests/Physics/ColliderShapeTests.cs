/*
 * Checks the geometry of sphere, capsule and box colliders: overlap, closest points, bounds and
 * rays. The tests get their colliders from make, place them through their Transform and compare
 * with values worked out by hand. No frames are run, so a changed transform must show in the very
 * next query.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public sealed class ColliderShapeTests : EngineTest
{
    /// <summary>
    /// All three shapes reach exactly 1 from their centre along x, so tests can share their
    /// numbers. The capsule's height of 6 includes its round ends: it reaches 3 along z, and its
    /// straight part ends at 2.
    /// </summary>
    private static Collider make(string shape)
    {
        var thing = new SceneObject(shape);
        return shape switch
        {
            "sphere" => thing.add<SphereCollider>(c => c.Radius = 1),
            "capsule" => thing.add<CapsuleCollider>(c => (c.Radius, c.Height, c.Axis) = (1, 6, CapsuleAxis.Z)),
            "box" => thing.add<BoxCollider>(c => c.Size = new Vector3(2)),
            _ => throw new ArgumentException(shape),
        };
    }

    /// <summary>Two colliders side by side touch just up to the sum of their reaches along x.</summary>
    [Fact]
    public void everyPairOfShapesTouchesAtTheSamePlace()
    {
        string[] shapes = ["sphere", "capsule", "box"];
        foreach (var first in shapes)
        {
            foreach (var second in shapes)
            {
                var (a, b) = (make(first), make(second));
                a.Transform.Position = new Vector3(40, 3, -2);
                // The reaches add up to 2, so a gap between centres of 1.98 must touch and 2.02
                // must not. Both orders of each pair are tried, since overlap could treat its two
                // arguments differently.
                b.Transform.Position = new Vector3(41.98f, 3, -2);
                Assert.True(ConvexShape.overlap(a.Shape, b.Shape), $"{first} misses {second}");
                b.Transform.Position = new Vector3(42.02f, 3, -2);
                Assert.False(ConvexShape.overlap(a.Shape, b.Shape), $"{first} reaches {second}");
            }
        }
    }

    /// <summary>
    /// A point inside comes back unchanged, as with 0.5 in the sphere. The capsule's (5, 0, 2) is
    /// still beside the straight part and so keeps its z.
    /// </summary>
    [Theory]
    [InlineData("sphere", 4, 0, 0, 1, 0, 0)]
    [InlineData("sphere", 0.5f, 0, 0, 0.5f, 0, 0)]
    [InlineData("capsule", 5, 0, 2, 1, 0, 2)]
    [InlineData("capsule", 0, 0, 9, 0, 0, 3)]
    [InlineData("box", 3, 4, 0, 1, 1, 0)]
    public void theClosestPointLiesOnTheSurfaceOrIsThePointInside(string shape, float x, float y, float z, float toX, float toY,
        float toZ) =>
        assertNear(new Vector3(toX, toY, toZ), make(shape).closestPoint(new Vector3(x, y, z)));

    [Fact]
    public void placeTurnAndScaleReachTheShape()
    {
        var capsule = make("capsule");
        capsule.Centre = new Vector3(0, 0, 1);
        capsule.Transform.LocalScale = new Vector3(2, 1, 2);
        capsule.Transform.rotate(Vector3.UnitY, 90);
        capsule.Transform.Position = new Vector3(10, 0, 0);
        // Half length 6 along z, turned to x; the centre lies 2 further on; the thicker side gives the radius.
        assertNear(new Vector3(6, -2, -2), capsule.WorldBounds.Min);
        // Along x the centre lies at 10 + 2 = 12, and 6 to either side gives 6 and 18.
        assertNear(new Vector3(18, 2, 2), capsule.WorldBounds.Max);

        var box = make("box");
        box.Transform.rotate(Vector3.UnitY, 45);
        // A square of side 2 turned by 45 degrees is as wide as its diagonal, the root of 8.
        Assert.Equal(MathF.Sqrt(8), box.WorldBounds.Size.X, 4);
        box.Transform.LocalScale = new Vector3(1, 0, 1);
        // A scale of 0 must give a flat box and not an invalid number.
        Assert.Equal(0, box.WorldBounds.Size.Y, 4);
    }

    [Theory]
    [InlineData("sphere")]
    [InlineData("capsule")]
    [InlineData("box")]
    public void aRayHitsFromOutsideOnly(string shape)
    {
        var collider = make(shape);
        collider.Transform.Position = new Vector3(5, 0, 0);
        // The direction has a length of 3, but the distance must come out in units: from -20 to
        // the surface near 4 are 24. The small offset of 0.1 bends the round shapes' normal
        // slightly, hence the limit of -0.98.
        Assert.True(collider.rayCast(new Vector3(-20, 0.1f, 0), new Vector3(3, 0, 0), 100, out var hit));
        Assert.Equal(24, hit.Distance, 0.01f);
        Assert.True(hit.Normal.X < -0.98f, $"normal {hit.Normal}");
        // The misses in turn: a range just short of 24, a start inside the shape, a ray passing
        // 0.1 above it, and one pointing away.
        Assert.False(collider.rayCast(new Vector3(-20, 0, 0), Vector3.UnitX, 23.9f, out _));
        Assert.False(collider.rayCast(new Vector3(5, 0.1f, 0), Vector3.UnitX, 100, out _));
        Assert.False(collider.rayCast(new Vector3(-20, 1.1f, 0), Vector3.UnitX, 100, out _));
        Assert.False(collider.rayCast(new Vector3(20, 0, 0), Vector3.UnitX, 100, out _));
    }

    private static void assertNear(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-3f, $"expected {expected}, got {actual}");
}
