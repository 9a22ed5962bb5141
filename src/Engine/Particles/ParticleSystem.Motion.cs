/*
 * Steps the particles through time. The run method calls update, which changes speeds by force
 * fields, turbulence and gravity, moves and ages the particles, then emits, collides, removes the
 * dead and writes trail points. These steps work in place on the columns of the shared store,
 * where index i means the same particle in each column. When nobody can notice the flight, motion
 * and collisions are left out, while ages, emission and removal go on.
 */
using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class ParticleSystem
{
    private readonly ParticleStore store = new();
    /// <summary>
    /// Time left over since the last trail point. It is shared by all particles, so their trails
    /// get points at the same moments.
    /// </summary>
    private float sinceTrailPoint;
    /// <summary>
    /// Looked up again until a renderer is found, then kept. Without one the flight counts as
    /// noticed and is computed in full.
    /// </summary>
    private ParticleRenderer? shownBy;

    internal ParticleStore Store => store;

    /// <summary>Which trail point was written last; older ones follow it, going round.</summary>
    internal int TrailHead { get; private set; }

    /// <summary>How far the next trail point is, from 0 to 1.</summary>
    internal float TrailProgress { get; private set; }

    /// <summary>Without a window only numbers and times matter, unless somebody wants to hear what the particles hit.</summary>
    private bool IsFlightForNobody =>
        !Graphics.IsDrawing && !Collision.SendsMessages && (shownBy ??= Renderer) is { IsWatched: false };

    /// <summary>
    /// A step of 0 seconds, as in the frame that starts a run, moves, ages and removes nothing but
    /// can still emit.
    /// </summary>
    private void update(float seconds, bool emits)
    {
        // Only eyes see trails.
        store.setTrailPoints(Trails is not null && Graphics.IsDrawing ? Math.Max(Trails.Pieces, 1) : 0);
        if (seconds > 0 && store.Count > 0)
        {
            if (!IsFlightForNobody)
            {
                if (HeedsForceFields) applyForces(seconds);
                if (Turbulence != 0) applyTurbulence(seconds);
                move(seconds);
            }

            // Ages grow after the move, so moveAtOwnPace reads the age at the beginning of the
            // step.
            age(seconds);
        }

        // Emission follows the move, so new particles are not carried through the step above.
        if (emits) emitFor(seconds);
        lastPosition = Transform.Position;
        if (seconds > 0)
        {
            if (Collision.IsEnabled && !IsFlightForNobody) collide(seconds);
            store.removeDead(onlyTimes: IsFlightForNobody);
            // The dead are gone by now, so only survivors get a point.
            if (store.TrailPoints > 0) addTrailPoints(seconds);
        }

        // Listeners may do anything, so they come last.
        tellHits();
    }

    /// <summary>
    /// Speeds change first, and lag then takes back half of the gain. From rest with a pull of -10
    /// over 0.1 s, the speed becomes -1, the plain way -0.1 and the lag +0.05, which leaves -0.05,
    /// just as ½·a·t² gives.
    /// </summary>
    private void move(float seconds)
    {
        var pull = gravity();
        accelerate(ParticleStore.SpeedX, pull.X * seconds);
        accelerate(ParticleStore.SpeedY, pull.Y * seconds);
        accelerate(ParticleStore.SpeedZ, pull.Z * seconds);
        // Half of the new pull has not yet acted on the way of this step.
        var lag = pull * (seconds * seconds / -2);
        // Only a plain constant 1 takes the short way with whole vectors; a curve that stays at 1
        // is still evaluated for each particle.
        if (SpeedOverLife is { Mode: ParticleValueMode.Constant, Constant: 1 })
        {
            advance(ParticleStore.X, ParticleStore.SpeedX, seconds, lag.X);
            advance(ParticleStore.Y, ParticleStore.SpeedY, seconds, lag.Y);
            advance(ParticleStore.Z, ParticleStore.SpeedZ, seconds, lag.Z);
        }
        else
        {
            moveAtOwnPace(seconds);
        }

        advance(ParticleStore.Angle, ParticleStore.Spin, seconds, 0);
    }

    private void age(float seconds)
    {
        var ages = store.vectors(ParticleStore.Age);
        var step = new Vector<float>(seconds);
        for (var i = 0; i < ages.Length; i++) ages[i] += step;
    }

    private void accelerate(int column, float change)
    {
        // A pull straight down leaves the x and z columns untouched.
        if (change == 0) return;
        var speeds = store.vectors(column);
        var step = new Vector<float>(change);
        for (var i = 0; i < speeds.Length; i++) speeds[i] += step;
    }

    private void advance(int column, int speedColumn, float seconds, float lag)
    {
        var values = store.vectors(column);
        var speeds = store.vectors(speedColumn)[..values.Length];
        var (step, correction) = (new Vector<float>(seconds), new Vector<float>(lag));
        for (var i = 0; i < values.Length; i++) values[i] += speeds[i] * step + correction;
    }

    private void moveAtOwnPace(float seconds)
    {
        Span<float> ages = store[ParticleStore.Age], lifetimes = store[ParticleStore.Lifetime], chances = store[ParticleStore.Chance];
        Span<float> x = store[ParticleStore.X], y = store[ParticleStore.Y], z = store[ParticleStore.Z];
        Span<float> speedX = store[ParticleStore.SpeedX], speedY = store[ParticleStore.SpeedY], speedZ = store[ParticleStore.SpeedZ];
        var pace = SpeedOverLife;
        for (var i = 0; i < ages.Length; i++)
        {
            // The pace scales the way and not the stored speed, so it does not pile up from step
            // to step: speed 4 at pace 0.5 covers 0.2 units in 0.1 s.
            var step = pace.evaluate(ages[i] / lifetimes[i], chances[i]) * seconds;
            x[i] += speedX[i] * step;
            y[i] += speedY[i] * step;
            z[i] += speedZ[i] * step;
        }
    }

    private void applyForces(float seconds)
    {
        var fields = ParticleForceField.Active;
        for (var f = 0; f < fields.Count; f++)
        {
            if (!fields[f].exists() || !fields[f].IsActiveAndEnabled) continue;
            // Built once per field and used for all particles. A later field already sees the
            // speeds that earlier ones changed.
            var field = new ParticleForceField.Moment(fields[f]);
            for (var i = 0; i < store.Count; i++)
            {
                var force = field.forceAt(worldPosition(i), worldSpeed(i)) * seconds;
                // Forces are reckoned in the world, so a local system has to turn them into its
                // own space before adding them.
                if (force != default) addSpeed(i, Space == ParticleSpace.World ? force : Transform.toLocalDirection(force));
            }
        }
    }

    /// <summary>A cheap field of eddies: each axis is driven by waves along the two others, so nothing gathers anywhere.</summary>
    private void applyTurbulence(float seconds)
    {
        Span<float> x = store[ParticleStore.X], y = store[ParticleStore.Y], z = store[ParticleStore.Z];
        // One full wave of Sin(a) spans TurbulenceSize units; the lower limit prevents a division
        // by 0.
        var scale = MathF.Tau / Math.Max(TurbulenceSize, 1e-3f);
        // Wrapped as a double before it is narrowed, so the waves still drift finely after hours
        // of play.
        var drift = (float)(Time.Scaled * 0.7 % 1000);
        // The x and y sums below reach at most 1.5, so dividing by it keeps their change within
        // Turbulence * seconds.
        var strength = Turbulence * seconds / 1.5f;
        for (var i = 0; i < x.Length; i++)
        {
            var (a, b, c) = (x[i] * scale, y[i] * scale, z[i] * scale);
            addSpeed(i, new Vector3(
                MathF.Sin(b + drift) + MathF.Sin(b * 2.3f + c * 1.7f - drift) * 0.5f,
                MathF.Sin(a * 1.1f - drift) + MathF.Sin(a * 2.1f + c * 1.9f + drift) * 0.5f,
                MathF.Sin(a * 0.9f + b * 0.8f + drift)) * strength);
        }
    }

    private Vector3 positionOf(int i) => new(store[ParticleStore.X][i], store[ParticleStore.Y][i], store[ParticleStore.Z][i]);

    private Vector3 speedOf(int i) =>
        new(store[ParticleStore.SpeedX][i], store[ParticleStore.SpeedY][i], store[ParticleStore.SpeedZ][i]);

    internal Vector3 worldPosition(int i) => Space == ParticleSpace.World ? positionOf(i) : Transform.toWorldPoint(positionOf(i));

    /// <summary>
    /// Local speeds count in the object's own units, so they take its scale before they are turned
    /// into the world.
    /// </summary>
    internal Vector3 worldSpeed(int i) =>
        Space == ParticleSpace.World ? speedOf(i) : Transform.toWorldDirection(speedOf(i) * Transform.Scale);

    private void addSpeed(int i, Vector3 change)
    {
        store[ParticleStore.SpeedX][i] += change.X;
        store[ParticleStore.SpeedY][i] += change.Y;
        store[ParticleStore.SpeedZ][i] += change.Z;
    }

    /// <summary>
    /// Needs Trails, which update ensures by giving the store trail points only when it is set.
    /// With a Length of 0.3 and 8 points the interval is 0.0375 s; a first step of 0.1 s writes two
    /// points, 0.0625 s and 0.025 s back, and leaves TrailProgress at about 0.67.
    /// </summary>
    private void addTrailPoints(float seconds)
    {
        var interval = Math.Max(Trails!.Length / store.TrailPoints, 1e-3f);
        sinceTrailPoint += seconds;
        // After a long frame only the newest round of points is of use.
        sinceTrailPoint = Math.Min(sinceTrailPoint, interval * (store.TrailPoints + 1));
        while (sinceTrailPoint >= interval)
        {
            sinceTrailPoint -= interval;
            // Overwrites the oldest point; the remainder also brings the head back into range when
            // there are fewer points than before.
            TrailHead = (TrailHead + 1) % store.TrailPoints;
            for (var axis = 0; axis < 3; axis++)
            {
                var points = store.vectors(ParticleStore.Trail + TrailHead * 3 + axis);
                var places = store.vectors(ParticleStore.X + axis);
                var speeds = store.vectors(ParticleStore.SpeedX + axis);
                // The point lies back along the present speed, but never before this step, even if
                // a shortened interval leaves more time over.
                var back = new Vector<float>(Math.Min(sinceTrailPoint, seconds));
                for (var i = 0; i < points.Length; i++) points[i] = places[i] - speeds[i] * back;
            }
        }

        TrailProgress = sinceTrailPoint / interval;
    }
}
