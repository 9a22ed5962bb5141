using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class ParticleSystem
{
    // Parts of a particle that are due but not yet emitted.
    private double owed;
    private Vector3 lastPosition;

    /// <summary>Emits some particles now, whether it plays or not.</summary>
    public void emit(int count)
    {
        lastPosition = Transform.Position;
        for (var i = 0; i < count; i++) emitOne(0, 0, null, true);
    }

    /// <summary>Emits one particle now.</summary>
    /// <param name="position">In the system's space, see <see cref="Space"/>.</param>
    /// <param name="usesShape">Adds a place of the shape to the position.</param>
    public void emitAt(Vector3 position, bool usesShape = true)
    {
        lastPosition = Transform.Position;
        emitOne(0, 0, position, usesShape);
    }

    /// <summary>Lets the run go on, whole runs in one update if need be.</summary>
    private void emitFor(float seconds)
    {
        var whole = seconds;
        if (isFirstUpdate) lastPosition = Transform.Position;
        while (true)
        {
            var rest = Math.Max(Duration - PlayTime, 0);
            var ends = seconds >= rest;
            var part = ends ? rest : seconds;
            emitBursts(PlayTime, part, seconds, whole);
            emitRate(part, seconds, whole);
            isFirstUpdate = false;
            PlayTime += part;
            seconds -= part;
            if (!ends) return;
            if (!Loops || Duration <= 0)
            {
                IsEmitting = false;
                return;
            }

            if (seconds <= 0) return;
            PlayTime = 0;
            isFirstUpdate = true;
        }
    }

    /// <param name="left">Seconds from the begin of the part to the end of the frame.</param>
    private void emitRate(float part, float left, float whole)
    {
        var rate = Rate.evaluate(Duration > 0 ? PlayTime / Duration : 0, random.value()) * RateMultiplier;
        if (rate <= 0 || part <= 0) return;
        var before = owed;
        owed += rate * (double)part;
        for (var i = 1; owed >= 1 - 1e-4; i++)
        {
            owed--;
            emitOne(Math.Max(left - (float)((i - before) / rate), 0), whole, null, true);
        }
    }

    private void emitBursts(float from, float part, float left, float whole)
    {
        foreach (var burst in Bursts)
        {
            for (var cycle = 0; cycle < burst.Cycles; cycle++)
            {
                var moment = burst.Time + cycle * burst.Interval;
                // The run's first moment belongs to its first update; all others end the span that leads to them.
                if (moment > from + part) break;
                if (moment < from || (moment == from && !isFirstUpdate)) continue;
                var count = (int)MathF.Round(burst.Count.evaluate(Duration > 0 ? moment / Duration : 0, random.value()));
                for (var i = 0; i < count; i++) emitOne(left - (moment - from), whole, null, true);
            }
        }
    }

    /// <param name="age">Seconds that it has lived already at the end of this frame.</param>
    private void emitOne(float age, float whole, Vector3? at, bool usesShape)
    {
        if (store.Count >= MostParticles) return;
        var time = Duration > 0 ? Math.Min(PlayTime / Duration, 1) : 0;
        var place = Vector3.Zero;
        var way = Vector3.UnitZ;
        Vector3? onSprite = null;
        if (usesShape)
        {
            Shape.sample(ref random, out place, out way);
            if (Shape is { IsEnabled: true, Kind: ParticleShapeKind.Sprite }) onSprite = Shape.sampleSprite(ref random);
        }

        var speed = way * StartSpeed.evaluate(time, random.value());
        var size = StartSize.evaluate(time, random.value());
        var lifetime = StartLifetime.evaluate(time, random.value());
        var spin = RotationSpeed.evaluate(time, random.value()) * (MathF.PI / 180);
        var angle = StartRotation.evaluate(time, random.value()) * (MathF.PI / 180);
        var chance = random.value();
        var colour = StartColour.evaluate(time, random.value());
        var i = store.add();
        store[ParticleStore.Age][i] = age;
        store[ParticleStore.Lifetime][i] = lifetime;
        if (IsFlightForNobody) return;

        if (Space == ParticleSpace.World)
        {
            var scale = sizeScale();
            speed = Transform.toWorldDirection(speed) * scale;
            size *= scale;
            var centre = at ?? onSprite ?? Transform.Position;
            // A moving system leaves an even track, not a heap for each frame.
            if (at is null && onSprite is null && whole > 0) centre += (lastPosition - centre) * Math.Clamp(age / whole, 0, 1);
            place = centre + Transform.toWorldPoint(place) - Transform.Position;
        }
        else if (at is not null)
        {
            place += at.Value;
        }
        else if (onSprite is { } point)
        {
            place += Transform.toLocalPoint(point);
        }

        var pull = gravity();
        var flown = place + speed * age + pull * (age * age / 2);
        speed += pull * age;
        store[ParticleStore.X][i] = flown.X;
        store[ParticleStore.Y][i] = flown.Y;
        store[ParticleStore.Z][i] = flown.Z;
        store[ParticleStore.SpeedX][i] = speed.X;
        store[ParticleStore.SpeedY][i] = speed.Y;
        store[ParticleStore.SpeedZ][i] = speed.Z;
        store[ParticleStore.Size][i] = size;
        store[ParticleStore.Angle][i] = angle + spin * age;
        store[ParticleStore.Spin][i] = spin;
        store[ParticleStore.Chance][i] = chance;
        store[ParticleStore.Red][i] = colour.X;
        store[ParticleStore.Green][i] = colour.Y;
        store[ParticleStore.Blue][i] = colour.Z;
        store[ParticleStore.Alpha][i] = colour.W;
        for (var point = 0; point < store.TrailPoints; point++)
        {
            store[ParticleStore.Trail + point * 3][i] = place.X;
            store[ParticleStore.Trail + point * 3 + 1][i] = place.Y;
            store[ParticleStore.Trail + point * 3 + 2][i] = place.Z;
        }
    }

    /// <summary>How much the object's scale enlarges particles; one flattened axis doesn't shrink them.</summary>
    internal float sizeScale()
    {
        var scale = Vector3.Abs(Transform.Scale);
        return Math.Max(scale.X, scale.Y);
    }

    /// <summary>In the system's space.</summary>
    private Vector3 gravity()
    {
        if (Gravity == 0) return default;
        var pull = WorldGravity * Gravity;
        return Space == ParticleSpace.World ? pull : Transform.toLocalDirection(pull);
    }
}
