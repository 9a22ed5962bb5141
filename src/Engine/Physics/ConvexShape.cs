using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Redoubt.Engine;

/// <summary>
/// A collider's shape in the world: a core (a line that may be a mere point, or a box) with a skin of the given radius around it.
/// </summary>
/// <remarks>
/// Spheres, capsules and upright boxes make up nearly all contacts of a game and have short exact answers,
/// several times faster than the general search; that one serves the other pairs.
/// </remarks>
internal struct ConvexShape : ISupportMappable
{
    private enum Core
    {
        Line,
        Box,
    }

    public Vector3 Centre;
    public float Radius;
    private Core core;
    private Vector3 halfLine;
    private Vector3 halfSize;
    private Quaternion rotation;

    public static ConvexShape line(Vector3 centre, Vector3 half, float radius) =>
        new() { core = Core.Line, Centre = centre, halfLine = half, Radius = radius };

    public static ConvexShape sphere(Vector3 centre, float radius) => line(centre, Vector3.Zero, radius);

    public static ConvexShape box(Vector3 centre, Vector3 size, Quaternion rotation) =>
        new() { core = Core.Box, Centre = centre, halfSize = Vector3.Abs(size) / 2, rotation = rotation };

    /// <summary>A sphere or a point: turning it changes nothing.</summary>
    public readonly bool IsRound => core == Core.Line && halfLine == Vector3.Zero;

    public readonly Bounds bounds()
    {
        var reach = Vector3.Abs(halfLine);
        if (core == Core.Box)
        {
            reach = Vector3.Abs(Vector3.Transform(new Vector3(halfSize.X, 0, 0), rotation))
                + Vector3.Abs(Vector3.Transform(new Vector3(0, halfSize.Y, 0), rotation))
                + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, halfSize.Z), rotation));
        }

        reach += new Vector3(Radius);
        return new Bounds(Centre - reach, Centre + reach);
    }

    /// <summary>The point itself when it lies inside.</summary>
    public readonly Vector3 closestPoint(Vector3 point)
    {
        var nearest = closestOfCore(point);
        var away = point - nearest;
        var distance = away.Length();
        return distance <= Radius ? point : nearest + away * (Radius / distance);
    }

    public readonly float distanceTo(Vector3 point) => Vector3.Distance(point, closestPoint(point));

    public static bool overlap(in ConvexShape a, in ConvexShape b) => gap(a, b) <= 0;

    /// <summary>
    /// Above 0 when the shapes don't touch. Either way they have to move by its length, taken together, before that can
    /// change; where this would take long to find out, the answer is next to nothing.
    /// </summary>
    public static float gap(in ConvexShape a, in ConvexShape b)
    {
        var reach = a.Radius + b.Radius;
        if (a.core == Core.Line && b.core == Core.Line)
            return MathF.Sqrt(squaredDistanceOfLines(a.Centre - b.Centre, a.halfLine, b.halfLine)) - reach;
        if (a.core == Core.Box && b.IsRound) return Vector3.Distance(b.Centre, a.closestOfCore(b.Centre)) - reach;
        if (b.core == Core.Box && a.IsRound) return Vector3.Distance(a.Centre, b.closestOfCore(a.Centre)) - reach;
        return NarrowPhase.Overlap(a, b, JQuaternion.Identity, b.Centre - a.Centre) ? 0 : float.Epsilon;
    }

    /// <summary>Where a ray enters the shape. One that starts inside does not enter. The direction has length 1.</summary>
    public readonly bool rayCast(Vector3 origin, Vector3 direction, float maxDistance, out float distance, out Vector3 normal)
    {
        var isHit = core switch
        {
            Core.Line => rayCastLine(origin, direction, out distance, out normal),
            Core.Box when Radius == 0 => rayCastBox(origin, direction, out distance, out normal),
            _ => rayCastAny(origin, direction, out distance, out normal),
        };
        return isHit && distance <= maxDistance;
    }

    public readonly void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 along = direction;
        Vector3 furthest;
        if (core == Core.Line)
        {
            furthest = Vector3.Dot(along, halfLine) >= 0 ? halfLine : -halfLine;
        }
        else
        {
            var local = Vector3.Transform(along, Quaternion.Conjugate(rotation));
            furthest = Vector3.Transform(Vector3.CopySign(halfSize, local), rotation);
        }

        if (Radius > 0 && along != Vector3.Zero) furthest += Vector3.Normalize(along) * Radius;
        result = furthest;
    }

    public readonly void GetCenter(out JVector point) => point = JVector.Zero;

    private readonly Vector3 closestOfCore(Vector3 point)
    {
        var offset = point - Centre;
        if (core == Core.Box)
        {
            var local = Vector3.Transform(offset, Quaternion.Conjugate(rotation));
            var clamped = Vector3.Clamp(local, -halfSize, halfSize);
            return clamped == local ? point : Centre + Vector3.Transform(clamped, rotation);
        }

        var lengthSquared = halfLine.LengthSquared();
        return lengthSquared == 0 ? Centre : Centre + halfLine * Math.Clamp(Vector3.Dot(offset, halfLine) / lengthSquared, -1, 1);
    }

    /// <summary>Both lines reach from minus to plus their half around their centres.</summary>
    private static float squaredDistanceOfLines(Vector3 between, Vector3 a, Vector3 b)
    {
        var aa = a.LengthSquared();
        var bb = b.LengthSquared();
        if (aa == 0 && bb == 0) return between.LengthSquared();
        var ab = Vector3.Dot(a, b);
        var aTo = Vector3.Dot(a, between);
        var bTo = Vector3.Dot(b, between);
        var area = aa * bb - ab * ab;
        var s = area > 1e-9f * aa * bb ? Math.Clamp((ab * bTo - bb * aTo) / area, -1, 1) : 0;
        var t = bb == 0 ? 0 : Math.Clamp((ab * s + bTo) / bb, -1, 1);
        // The end of b may have moved the nearest place on a.
        s = aa == 0 ? 0 : Math.Clamp((ab * t - aTo) / aa, -1, 1);
        return (between + a * s - b * t).LengthSquared();
    }

    private readonly bool rayCastLine(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        normal = default;
        distance = float.PositiveInfinity;
        if (Vector3.DistanceSquared(origin, closestOfCore(origin)) < Radius * Radius) return false;
        distance = enterSphere(origin - Centre - halfLine, direction);
        if (halfLine != Vector3.Zero)
        {
            distance = Math.Min(distance, enterSphere(origin - Centre + halfLine, direction));
            distance = Math.Min(distance, enterTube(origin - Centre, direction));
        }

        if (float.IsPositiveInfinity(distance)) return false;
        var point = origin + direction * distance;
        var outward = point - closestOfCore(point);
        normal = outward == Vector3.Zero ? -direction : Vector3.Normalize(outward);
        return true;
    }

    private readonly float enterSphere(Vector3 from, Vector3 direction)
    {
        var along = Vector3.Dot(from, direction);
        // Measured at the nearest place on the ray, as the square of a long way would swallow a small radius.
        var inside = Radius * Radius - (from - direction * along).LengthSquared();
        return along > 0 || inside < 0 ? float.PositiveInfinity : Math.Max(0, -along - MathF.Sqrt(inside));
    }

    /// <summary>The wall between the two round ends.</summary>
    private readonly float enterTube(Vector3 from, Vector3 direction)
    {
        var half = halfLine.Length();
        var axis = halfLine / half;
        var fromAlong = Vector3.Dot(from, axis);
        var directionAlong = Vector3.Dot(direction, axis);
        var flatFrom = from - axis * fromAlong;
        var flatDirection = direction - axis * directionAlong;
        var speed = flatDirection.Length();
        if (speed < 1e-6f) return float.PositiveInfinity;
        var distance = enterSphere(flatFrom, flatDirection / speed) / speed;
        return Math.Abs(fromAlong + directionAlong * distance) <= half ? distance : float.PositiveInfinity;
    }

    private readonly bool rayCastBox(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        var toLocal = Quaternion.Conjugate(rotation);
        var from = Vector3.Transform(origin - Centre, toLocal);
        var along = Vector3.Transform(direction, toLocal);
        var enter = float.NegativeInfinity;
        var leave = float.PositiveInfinity;
        var side = 0;
        distance = 0;
        normal = default;
        for (var axis = 0; axis < 3; axis++)
        {
            // Rounding of the turn must not make a parallel ray reach a side far away.
            if (Math.Abs(along[axis]) < 1e-7f)
            {
                if (Math.Abs(from[axis]) > halfSize[axis]) return false;
                continue;
            }

            var middle = -from[axis] / along[axis];
            var half = halfSize[axis] / Math.Abs(along[axis]);
            if (middle - half > enter)
            {
                enter = middle - half;
                side = axis;
            }

            leave = Math.Min(leave, middle + half);
        }

        if (enter < 0 || enter > leave) return false;
        distance = enter;
        var outward = Vector3.Zero;
        outward[side] = -MathF.Sign(along[side]);
        normal = Vector3.Transform(outward, rotation);
        return true;
    }

    private readonly bool rayCastAny(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        var isHit = NarrowPhase.RayCast(this, JQuaternion.Identity, Centre, origin, direction, out distance, out var outward);
        normal = outward;
        return isHit && normal != Vector3.Zero;
    }
}
