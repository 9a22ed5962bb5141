using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Questions about the colliders as they stand right now, also in a pause. Only solid colliders answer unless triggers
/// are asked for too. Answers are sorted by distance, then by id; those that find no room in the buffer are the furthest.
/// </summary>
public static class Physics
{
    private const float LongestCast = 1e5f;

    private static readonly List<Collider> candidates = [];
    private static readonly List<RayHit> hits = [];
    private static readonly List<(Collider Collider, float Distance)> touched = [];

    /// <summary>The nearest collider that the ray enters. A collider in which the ray starts is not hit.</summary>
    public static bool rayCast(
        Vector3 origin, Vector3 direction, float maxDistance, int layerMask, out RayHit hit, bool includeTriggers = false)
    {
        cast(origin, 0, direction, maxDistance, layerMask, includeTriggers);
        return takeNearest(out hit);
    }

    /// <summary>All colliders that the ray enters. Returns how many stand in the buffer.</summary>
    public static int rayCastAll(
        Vector3 origin, Vector3 direction, float maxDistance, int layerMask, Span<RayHit> buffer, bool includeTriggers = false)
    {
        cast(origin, 0, direction, maxDistance, layerMask, includeTriggers);
        return takeAll(buffer);
    }

    /// <summary>All colliders that a moving sphere touches, those that it touches from the start at distance 0.</summary>
    public static int sphereCastAll(
        Vector3 origin, float radius, Vector3 direction, float maxDistance, int layerMask, Span<RayHit> buffer,
        bool includeTriggers = false)
    {
        cast(origin, radius, direction, maxDistance, layerMask, includeTriggers);
        return takeAll(buffer);
    }

    /// <summary>Whether anything touches the sphere.</summary>
    public static bool checkSphere(Vector3 centre, float radius, int layerMask, bool includeTriggers = false)
    {
        var sphere = ConvexShape.sphere(centre, radius);
        findCandidates(sphere.bounds(), layerMask, includeTriggers);
        foreach (var candidate in candidates)
            if (candidate.IsActiveAndEnabled && ConvexShape.overlap(sphere, candidate.Shape)) return true;
        return false;
    }

    /// <summary>All colliders that touch the sphere, by their distance from its centre. A radius of 0 asks for a point.</summary>
    public static int overlapSphere(Vector3 centre, float radius, int layerMask, Span<Collider> buffer,
        bool includeTriggers = false) =>
        overlap(ConvexShape.sphere(centre, radius), layerMask, buffer, includeTriggers);

    /// <summary>The capsule is all that lies within the radius of the line between the two points.</summary>
    public static int overlapCapsule(
        Vector3 start, Vector3 end, float radius, int layerMask, Span<Collider> buffer, bool includeTriggers = false) =>
        overlap(ConvexShape.line((start + end) / 2, (end - start) / 2, radius), layerMask, buffer, includeTriggers);

    internal static void reset()
    {
        Triggers.reset();
        ColliderIndex.reset();
        Layers.reset();
        forgetAnswers();
    }

    /// <summary>What the last answers were made from would keep a whole scene in memory after its end.</summary>
    internal static void forgetAnswers()
    {
        candidates.Clear();
        hits.Clear();
        touched.Clear();
    }

    private static void findCandidates(Bounds box, int layerMask, bool includeTriggers)
    {
        candidates.Clear();
        ColliderIndex.update();
        ColliderIndex.find(box, layerMask, true, includeTriggers, candidates);
    }

    private static void cast(Vector3 origin, float radius, Vector3 direction, float maxDistance, int layerMask, bool includeTriggers)
    {
        hits.Clear();
        if (direction == Vector3.Zero || !(maxDistance >= 0)) return;
        direction = Vector3.Normalize(direction);
        maxDistance = Math.Min(maxDistance, LongestCast);
        var end = origin + direction * maxDistance;
        var reach = new Vector3(radius);
        findCandidates(new Bounds(Vector3.Min(origin, end) - reach, Vector3.Max(origin, end) + reach), layerMask, includeTriggers);
        foreach (var candidate in candidates)
        {
            if (!candidate.IsActiveAndEnabled) continue;
            if (radius > 0 && ConvexShape.overlap(ConvexShape.sphere(origin, radius), candidate.Shape))
            {
                hits.Add(new RayHit(candidate, candidate.closestPoint(origin), -direction, 0));
                continue;
            }

            // A sphere meets a collider where its centre meets the collider grown by the sphere's radius.
            var shape = candidate.Shape;
            shape.Radius += radius;
            if (!shape.rayCast(origin, direction, maxDistance, out var distance, out var normal)) continue;
            hits.Add(new RayHit(candidate, origin + direction * distance - normal * radius, normal, distance));
        }
    }

    private static bool takeNearest(out RayHit hit)
    {
        hit = default;
        if (hits.Count == 0) return false;
        hit = hits[0];
        for (var i = 1; i < hits.Count; i++)
            if (compare(hits[i], hit) < 0) hit = hits[i];
        return true;
    }

    private static int takeAll(Span<RayHit> buffer)
    {
        hits.Sort(compare);
        var count = Math.Min(hits.Count, buffer.Length);
        for (var i = 0; i < count; i++) buffer[i] = hits[i];
        return count;
    }

    private static int overlap(in ConvexShape shape, int layerMask, Span<Collider> buffer, bool includeTriggers)
    {
        findCandidates(shape.bounds(), layerMask, includeTriggers);
        touched.Clear();
        foreach (var candidate in candidates)
        {
            if (candidate.IsActiveAndEnabled && ConvexShape.overlap(shape, candidate.Shape))
                touched.Add((candidate, candidate.Shape.distanceTo(shape.Centre)));
        }

        touched.Sort(static (a, b) => compare(a.Distance, a.Collider, b.Distance, b.Collider));
        var count = Math.Min(touched.Count, buffer.Length);
        for (var i = 0; i < count; i++) buffer[i] = touched[i].Collider;
        return count;
    }

    private static int compare(RayHit a, RayHit b) => compare(a.Distance, a.Collider, b.Distance, b.Collider);

    private static int compare(float distanceA, Collider a, float distanceB, Collider b)
    {
        var byDistance = distanceA.CompareTo(distanceB);
        return byDistance != 0 ? byDistance : a.Id.CompareTo(b.Id);
    }
}
