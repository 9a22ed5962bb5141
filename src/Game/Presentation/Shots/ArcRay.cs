/*
 * Draws each line as a row of points, worked out anew after each frame from the two ends and the
 * time since the replay. A replay sets the ends, puts the clock at zero and enables the component;
 * each later frame follows the transforms, draws, and only then moves the clock. At the end of its
 * life the lines are emptied, but the component stays enabled until its holder disables it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A ray of restless lines between two places, which may move meanwhile. It lives once for each <see cref="replay"/>.</summary>
public sealed class ArcRay : EnhancedBehaviour
{
    private const int Points = 18;

    /// <summary>The lines take another course so many times a second.</summary>
    private const float ChangesPerSecond = 24;

    /// <summary>Part of the life in which the ray fades.</summary>
    private const float FadingPart = 0.4f;

    /// <summary>
    /// One buffer for all rays: each line overwrites the points of the one before.
    /// </summary>
    private static readonly Vector3[] points = new Vector3[Points];

    private Vector3 start;
    private Vector3 end;
    private Transform? startTransform;
    private Transform? endTransform;
    private float elapsedTime;

    /// <summary>Seconds.</summary>
    public float lifeTime = 0.4f;

    public List<ArcLine> lines = [];

    /// <summary>
    /// Drops the transforms of an earlier replay, which would otherwise overwrite the given places
    /// after the frame.
    /// </summary>
    public void replay(Vector3 start, Vector3 end)
    {
        (startTransform, endTransform) = (null, null);
        begin(start, end);
    }

    /// <summary>Follows the two.</summary>
    public void replay(Transform start, Transform end)
    {
        (startTransform, endTransform) = (start, end);
        begin(start.Position, end.Position);
    }

    public void setSorting(int sortingLayerId, int sortingOrder)
    {
        foreach (var line in lines) (line.Line.SortingLayerId, line.Line.SortingOrder) = (sortingLayerId, sortingOrder);
    }

    protected override void onAfterFrame()
    {
        // An end whose object is gone stays at the last place read, and the ray lives on there.
        if (startTransform is not null && startTransform.SceneObject.exists()) start = startTransform.Position;
        if (endTransform is not null && endTransform.SceneObject.exists()) end = endTransform.Position;
        draw();
        // Counted after drawing, so the first picture is of time 0: instant lines are whole, the
        // others still empty.
        elapsedTime += TimeManager.DeltaTime;
    }

    protected override void onDisabled()
    {
        // No frame redraws a disabled ray, so its last picture has to be emptied here.
        foreach (var line in lines) line.Line.setPoints();
    }

    private void begin(Vector3 from, Vector3 to)
    {
        (start, end, elapsedTime) = (from, to, 0);
        Enabled = true;
    }

    private void draw()
    {
        var way = end - start;
        var length = way.Length();
        // Aside and toward the viewer's up: both lie in the picture.
        var aside = length > 0 ? Vector3.Normalize(new(-way.Y, way.X, 0.0001f)) : Vector3.UnitY;
        // With a life of 0.4 seconds, full until 0.24, a half at 0.32 and 0 at 0.4.
        var alpha = Math.Clamp((1 - elapsedTime / lifeTime) / FadingPart, 0, 1);
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            // Part of the way covered, which may pass 1: at speed 20 over a length of 4, it is 0.5
            // after 0.1 seconds.
            var reach = line.Propagation switch
            {
                ArcPropagation.GlobalSpeed => elapsedTime * line.GlobalSpeed / MathF.Max(length, 0.001f),
                ArcPropagation.LifeTime => elapsedTime / lifeTime,
                _ => 1,
            };
            if (alpha <= 0 || reach <= 0)
            {
                line.Line.setPoints();
                continue;
            }

            // Rounding down holds one shape for 1/24 second and then jumps to another; the part
            // with i sets the lines of a ray apart.
            var course = MathF.Floor(elapsedTime * ChangesPerSecond) * 7.3f + i * 31.7f;
            for (var p = 0; p < Points; p++)
            {
                // All points share the covered part, so at a reach of 0.5 the last one is halfway.
                // Below, the small addend keeps the root from a negative number where the sine of
                // pi rounds under 0.
                var at = p / (Points - 1f) * MathF.Min(reach, 1);
                // Both ends stay where they are.
                var swing = MathF.Sqrt(MathF.Sin(at * MathF.PI) + 0.0001f) * line.Swing;
                points[p] = start + way * at + aside * (stray(at * length, course) * swing);
            }

            line.Line.Alpha = alpha;
            line.Line.setPoints(points);
        }
    }

    /// <summary>From -1 to 1, restless along the way.</summary>
    private static float stray(float along, float course) =>
        0.5f * MathF.Sin(along * 3.1f + course) + 0.3f * MathF.Sin(along * 8.7f + course * 2.3f) + 0.2f * MathF.Sin(along * 23 + course * 5.1f);
}
