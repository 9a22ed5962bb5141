/*
 * Compares the outline that the field of view draws with an area measured independently by casting
 * rays. A shared place, moved and tilted, is the parent of both views and obstructions, so the
 * tests can give positions in flat ground coordinates. The view produces its far edge, the edge is
 * turned into a signed area, and that must agree with the sum over thousands of thin sectors.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

/// <summary>What the drawn area covers is what rays in all directions reach.</summary>
public sealed class FieldOfViewTests : GameTest
{
    private const float Range = 5;

    // On the tilted ground of a level, away from its middle.
    private static readonly Quaternion ground = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.87f);
    private static readonly int obstructions = Layers.mask(GlobalLayers.obstruction);

    private readonly SceneObject place;

    public FieldOfViewTests()
    {
        place = new SceneObject("Place");
        (place.Transform.Position, place.Transform.Rotation) = (new(3, 2, 1), ground);
    }

    /// <summary>
    /// A full circle at 10 degrees has 36 gaps and 37 points, because the last repeats the first.
    /// For 120 degrees at 7, 120 / 7 is about 17.1, so 18 slightly narrower gaps and 19 points are
    /// needed to end exactly on the border.
    /// </summary>
    [Theory]
    [InlineData(360, 10, 37, 180)]
    [InlineData(120, 7, 19, 60)]
    public void openGroundEndsOnTheCircle(int angle, int spacing, int points, float firstBearing)
    {
        var view = createView(angle, spacing);
        view.rayCastFieldOFViewAndDisplay(Range, doRayCast: false, obstructions);
        Assert.Equal(points, view.FarEdge.Count);
        // The place is not at the origin, so a length equal to the range shows that edge points
        // are relative to the view.
        Assert.All(view.FarEdge, point => Assert.Equal(Range, point.Length(), 0.001f));
        Assert.Equal(firstBearing, bearingOf(view.FarEdge[0]), 0.01f);
        Assert.Equal((firstBearing + angle) % 360, bearingOf(view.FarEdge[^1]), 0.01f);

        // A range of zero switches off both the filled area and its outline.
        view.rayCastFieldOFViewAndDisplay(0, doRayCast: false, obstructions);
        Assert.Equal((0, false, false), (view.FieldOfViewMaxDistance, view.area.Enabled, view.perimeterLine.Enabled));
    }

    /// <summary>Boxes as x, z, width, depth and angle.</summary>
    public static TheoryData<string, float[][]> Fields => new()
    {
        { "ahead, across bearing 0", [[0, 3, 1.2f, 0.8f, 0]] },
        { "behind, where the rays begin and end", [[0.1f, -3, 1.2f, 0.8f, 0]] },
        { "turned, at the side", [[2.5f, 0.7f, 1, 1, 33]] },
        { "thinner than the space between two rays", [[-3, 1.13f, 0.2f, 0.1f, 10]] },
        { "through the rim, with two corners outside", [[4.6f, 0.4f, 1.6f, 1, 0]] },
        { "so long that no corner lies within the range", [[0, 4, 12, 0.5f, 8]] },
        { "one behind the other", [[-2, 1, 0.6f, 0.6f, 0], [-3.4f, 2.6f, 1.5f, 1.5f, 0]] },
        { "grown into each other", [[1.8f, 2, 1, 1, 0], [2.5f, 1.8f, 1.1f, 1.1f, 0], [1.9f, 2.7f, 0.8f, 1.2f, 0]] },
        { "touching at a corner", [[1, 2.5f, 1, 1, 0], [2, 3.5f, 1, 1, 0]] },
        { "behind the corner of another", [[1.4f, -2.02f, 0.64f, 0.64f, 0], [-1.42f, -1.21f, 0.59f, 0.5f, 0], [-1.83f, -0.64f, 0.65f, 0.35f, 0]] },
        { "all around", [[2, 2, 1, 1, 0], [2, -2, 1, 1, 0], [-2, 2, 1, 1, 0], [-2, -2, 1, 1, 0], [-3.5f, 0, 0.5f, 1, 45]] },
    };

    [Theory]
    [MemberData(nameof(Fields))]
    public void boxesCutTheAreaAtTheirCorners(string field, float[][] boxes)
    {
        // The boxes are 2 high and centred on the ground plane, so rays within that plane strike
        // their sides.
        foreach (var box in boxes)
            addObstruction(new(box[0], 0, box[1]), box[4]).add<BoxCollider>(collider => collider.Size = new(box[2], 2, box[3]));
        var view = createView();
        view.rayCastFieldOFViewAndDisplay(Range, doRayCast: true, obstructions);
        // The tolerance of 0.4 percent covers the straight edges between neighbouring rays. On
        // open ground, 72 chords at 5 degrees enclose about 78.44 where the circle of radius 5 has
        // 78.54, already 0.13 percent less; a missed corner would add to that.
        Assert.True(areaOf(view.FarEdge) is var drawn && MathF.Abs(drawn / seenArea(Range) - 1) < 0.004f,
            $"{field}: {drawn} instead of {seenArea(Range)}");
        Assert.Empty(Logged);

        // What is seen less far is the same view, clipped.
        var nearer = createView();
        nearer.fieldOfViewToOverlay = view;
        // With another view to overlay, the nearer one must still match an area measured afresh at
        // range 3, not a scaled copy of the larger outline.
        nearer.rayCastFieldOFViewAndDisplay(3, doRayCast: true, obstructions);
        Assert.Equal(seenArea(3), areaOf(nearer.FarEdge), seenArea(3) * 0.004f);
    }

    [Fact]
    public void roundThingsAreOutlinedToOneDegree()
    {
        addObstruction(new(1.5f, 0, 2)).add<SphereCollider>(sphere => sphere.Radius = 0.6f);
        var view = createView();
        view.rayCastFieldOFViewAndDisplay(Range, doRayCast: true, obstructions);
        // A sphere has no corners to aim at, so its outline is approximated and the tolerance is
        // wider than for boxes, 0.6 instead of 0.4 percent.
        Assert.Equal(seenArea(Range), areaOf(view.FarEdge), seenArea(Range) * 0.006f);
    }

    /// <summary>
    /// The renderers are assigned while the component is being added, since the view switches them
    /// on and off when it draws.
    /// </summary>
    private FieldOfView createView(int angle = 360, int spacing = 5)
    {
        var holder = new SceneObject("View", place);
        return holder.add<FieldOfView>(view =>
        {
            (view.fovAngle, view.requestedAngleBetweenRays) = (angle, spacing);
            view.area = holder.add<MeshRenderer>();
            view.perimeterLine = holder.add<LineRenderer>();
        });
    }

    /// <summary>
    /// Position and angle are local to the tilted place, so the y of 0 used by the callers puts the
    /// obstruction on the ground plane.
    /// </summary>
    private SceneObject addObstruction(Vector3 at, float angle = 0)
    {
        var obstruction = new SceneObject("Obstruction", place) { Layer = GlobalLayers.obstruction };
        obstruction.Transform.LocalPosition = at;
        obstruction.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
        return obstruction;
    }

    /// <summary>Negative parts count against it, so points in a wrong order show.</summary>
    private static float areaOf(IReadOnlyList<Vector3> edge) =>
        edge.Zip(edge.Skip(1), (one, next) => (one.Z * next.X - one.X * next.Z) / 2).Sum();

    /// <summary>
    /// Sums 7200 sectors, 0.05 degrees each. A sector has half the squared reach times its angle,
    /// and half of 2π / rays gives the π / rays below. With nothing in the way and a range of 5 the
    /// sum is 25π, about 78.54.
    /// </summary>
    private float seenArea(float range)
    {
        const int rays = 7200;
        double sum = 0;
        for (var i = 0; i < rays; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / rays);
            // The direction is built flat and then tilted with the ground; without that the rays
            // would leave the plane in which the obstructions stand.
            var direction = Vector3.Transform(new Vector3(sine, 0, cosine), ground);
            var reach = Physics.rayCast(place.Transform.Position, direction, range, obstructions, out var hit) ? hit.Distance : range;
            sum += reach * reach * Math.PI / rays;
        }

        return (float)sum;
    }

    /// <summary>
    /// Bearings start at local Z and grow towards X, so (1, 0, 0) is at 90 degrees. The arctangent
    /// yields negative angles on the other side, hence the wrapping: -90 becomes 270.
    /// </summary>
    private static float bearingOf(Vector3 point) => float.RadiansToDegrees(MathF.Atan2(point.X, point.Z)).wrapTo360();
}
