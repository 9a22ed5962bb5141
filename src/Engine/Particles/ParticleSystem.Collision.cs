/*
 * Lets particles bounce off endless planes or the colliders of the world and tells listeners about
 * it. collide starts a new list of hits and looks for contacts of particles that have already
 * moved, so the way flown is reckoned backwards from where they are. Each contact goes through
 * hit, which puts the particle back at the surface, changes its speed and ages it. tellHits then
 * passes the recorded hits on and empties the list, so getHits has to be called while a listener
 * is told.
 */
using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class ParticleSystem
{
    /// <summary>
    /// Shared by all systems and used only within one collideWithWorld, so two such calls must not
    /// overlap.
    /// </summary>
    private static readonly List<Collider> near = [];

    private readonly List<ParticleHit> hits = [];

    /// <summary>For a listener while it is told: what the particles met in this update; with an object, only its part.</summary>
    public void getHits(List<ParticleHit> into, SceneObject? on = null)
    {
        into.Clear();
        for (var i = 0; i < hits.Count; i++)
            if (on is null || hits[i].SceneObject == on) into.Add(hits[i]);
    }

    private void collide(float seconds)
    {
        hits.Clear();
        if (store.Count == 0) return;
        if (Collision.Kind == ParticleCollisionKind.Planes) collideWithPlanes();
        else collideWithWorld(seconds);
    }

    private void collideWithPlanes()
    {
        // Place and speed are read anew for each plane, so a particle thrown back by one can still
        // meet the next in the same update.
        foreach (var plane in Collision.Planes)
        {
            if (plane.SceneObject.IsDestroyed) continue;
            var (centre, normal) = (plane.Position, plane.Up);
            for (var i = 0; i < store.Count; i++)
            {
                var position = worldPosition(i);
                var height = Vector3.Dot(position - centre, normal);
                if (height >= 0) continue;
                var speed = worldSpeed(i);
                var fall = -Vector3.Dot(speed, normal);
                // A particle behind the plane that is already on its way out is left alone. For
                // the others, a height of -0.2 and a fall of 4 lead 0.05 seconds back along the
                // flight.
                if (fall <= 0) continue;
                // Back along its way to where it went through.
                var point = position + speed * (height / fall);
                // No collider is involved here, hence the id 0.
                hit(i, plane.SceneObject, point, normal, speed, 0);
            }
        }
    }

    private void collideWithWorld(float seconds)
    {
        var all = Bounds.Empty;
        for (var i = 0; i < store.Count; i++)
        {
            var end = worldPosition(i);
            all.include(end);
            all.include(end - wayOf(i, seconds));
        }

        // The few colliders around all particles are found once, not once for each particle.
        ColliderIndex.update();
        ColliderIndex.find(all, Collision.LayerMask, true, false, near);
        if (near.Count == 0) return;
        for (var i = 0; i < store.Count; i++)
        {
            var way = wayOf(i, seconds);
            var length = way.Length();
            if (length <= 0) continue;
            var start = worldPosition(i) - way;
            var segment = new Bounds(Vector3.Min(start, start + way), Vector3.Max(start, start + way));
            RayHit nearest = default;
            foreach (var collider in near)
            {
                // The cheap test of the boxes spares most ray casts against colliders far from
                // this particle.
                if (!collider.WorldBounds.intersects(segment)) continue;
                if (!collider.rayCast(start, way, length, out var found)) continue;
                if (nearest.Collider is null || found.Distance < nearest.Distance) nearest = found;
            }

            if (nearest.Collider is not null)
                hit(i, nearest.SceneObject, nearest.Point, nearest.Normal, worldSpeed(i), nearest.Collider.Id);
        }

        near.Clear();
    }

    /// <summary>
    /// The straight way of this update at the present speed. A particle born during the update has
    /// flown only for its age: at speed 10, age 0.005 and pace 1 that is 0.05 units, even if the
    /// update took 0.02 seconds.
    /// </summary>
    private Vector3 wayOf(int i, float seconds)
    {
        var age = store[ParticleStore.Age][i];
        var pace = SpeedOverLife is { Mode: ParticleValueMode.Constant, Constant: 1 }
            ? 1
            : SpeedOverLife.evaluate(age / store[ParticleStore.Lifetime][i], store[ParticleStore.Chance][i]);
        return worldSpeed(i) * (Math.Min(seconds, age) * pace);
    }

    private void hit(int i, SceneObject what, Vector3 point, Vector3 normal, Vector3 speed, int colliderId)
    {
        // Records the world speed from before the bounce.
        if (Collision.SendsMessages) hits.Add(new(what, point, normal, speed, colliderId));
        var inward = normal * Vector3.Dot(speed, normal);
        // Friction slows the part along the surface, bounce turns the other part round. Speed (3,
        // -4, 0) on a normal of (0, 1, 0) with both at 0.5 becomes (1.5, 2, 0).
        var after = (speed - inward) * (1 - Collision.Friction) - inward * Collision.Bounce;
        // A hair off the surface, so that the next step doesn't begin inside.
        var place = point + normal * 1e-4f;
        // The columns hold values in the system's space, while everything up to here is in world
        // space.
        if (Space == ParticleSpace.Local)
        {
            place = Transform.toLocalPoint(place);
            var scale = Transform.Scale;
            after = Transform.toLocalDirection(after) / new Vector3(nonZero(scale.X), nonZero(scale.Y), nonZero(scale.Z));
        }

        store[ParticleStore.X][i] = place.X;
        store[ParticleStore.Y][i] = place.Y;
        store[ParticleStore.Z][i] = place.Z;
        store[ParticleStore.SpeedX][i] = after.X;
        store[ParticleStore.SpeedY][i] = after.Y;
        store[ParticleStore.SpeedZ][i] = after.Z;
        // A loss of 0.25 ages a particle with a lifetime of 4 by 1 second; removeDead drops it
        // once its age reaches its lifetime.
        store[ParticleStore.Age][i] += Collision.LifetimeLoss * store[ParticleStore.Lifetime][i];
    }

    private static float nonZero(float value) => value == 0 ? 1 : value;

    private void tellHits()
    {
        for (var i = 0; i < hits.Count; i++)
        {
            var what = hits[i].SceneObject;
            // However many particles met an object, listeners hear of it once and get the single
            // hits from getHits.
            if (isKnown(what, i) || !what.exists()) continue;
            var components = SceneObject.ComponentList;
            // Going by index with a fresh Count allows a listener to add or remove components
            // during the loop.
            for (var c = 0; c < components.Count; c++)
            {
                if (components[c] is not IParticleCollisionListener listener || components[c].IsDestroyed) continue;
                // A listener that throws is logged and doesn't keep the others from being told.
                try
                {
                    listener.onParticleCollision(this, what);
                }
                catch (Exception exception)
                {
                    Log.exception(exception, components[c]);
                }
            }
        }

        hits.Clear();
    }

    private bool isKnown(SceneObject what, int before)
    {
        for (var i = 0; i < before; i++)
            if (hits[i].SceneObject == what) return true;
        return false;
    }
}
