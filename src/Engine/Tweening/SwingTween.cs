/*
 * Swings a transform's value through a row of turning points and back to its centre. begin reads
 * the centre and draws a seed; write finds the two turning points around the moment and blends
 * between them. Turning points are computed anew on each write, so they must depend only on the
 * index, the seed and the settings.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A punch or a shake: swings about the value that it finds, and leaves it as it was.</summary>
internal sealed class SwingTween : TweenState
{
    private static readonly Stack<SwingTween> pool = new();

    private Transform target = null!;
    private Func<Transform, Vector3> getter = null!;
    private Action<Transform, Vector3> setter = null!;
    private Vector3 strength;
    private Vector3 centre;
    private float vibrato;
    private float elasticity;
    private uint seed;

    public float Randomness { get; set; }

    public bool FadesOut { get; set; }

    /// <summary>
    /// At 10 per second, 0.5 seconds give 5 swings. Below 2 there would be no turning point between
    /// the resting ends.
    /// </summary>
    private int Swings => Math.Max(2, (int)(vibrato * Duration));

    public static SwingTween take(Transform target, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter,
        Vector3 strength, float vibrato, float elasticity)
    {
        // A pooled instance keeps old settings, so Randomness and FadesOut are reset too; callers
        // change them afterwards.
        var tween = pool.Count > 0 ? pool.Pop() : new();
        (tween.target, tween.getter, tween.setter) = (target, getter, setter);
        (tween.strength, tween.vibrato, tween.elasticity) = (strength, vibrato, elasticity);
        (tween.Randomness, tween.FadesOut) = (0, true);
        return tween;
    }

    protected override void begin()
    {
        centre = getter(target);
        seed = (uint)GameRandom.Looks.Next();
    }

    protected override void write(float t)
    {
        // Writes the centre itself, so no rounding error stays behind at the end.
        if (t is <= 0 or >= 1)
        {
            setter(target, centre);
            return;
        }

        // With 5 swings, t = 0.5 gives place 2.5: halfway from turning point 2 to 3.
        var place = t * Swings;
        var swing = (int)place;
        setter(target, centre + Vector3.Lerp(turningPoint(swing), turningPoint(swing + 1), Ease.InOutSine.apply(place - swing)));
    }

    protected override void putBack()
    {
        target = null!;
        pool.Push(this);
    }

    private Vector3 turningPoint(int index)
    {
        if (index == 0 || index >= Swings) return default;
        // With 5 swings the fading sizes at points 1 to 4 are 1, 0.8, 0.6 and 0.4.
        var size = FadesOut ? 1 - (index - 1f) / Swings : 1;
        // Even points lie on the opposite side; an elasticity of 0 makes them the centre.
        if (index % 2 == 0) size *= -elasticity;
        return size * (Randomness == 0 ? strength : astray(index));
    }

    private Vector3 astray(int index)
    {
        // Hashing the seed with the index gives a turning point the same direction in every frame,
        // without storing it.
        var random = (seed + (uint)index) * 0x85EBCA6Bu;
        random = (random ^ random >> 15) * 0xC2B2AE35u;
        // The upper 24 bits become a fraction from 0 to below 1, then an angle within Randomness
        // degrees to either side.
        var angle = ((random >> 8) / (float)(1 << 24) * 2 - 1) * Randomness * MathF.PI / 180;
        var length = strength.Length();
        if (length == 0) return default;
        // Only axes that have a strength take part, each within its own.
        var turned = Vector3.Transform(strength, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle));
        return Vector3.Clamp(turned, -Vector3.Abs(strength), Vector3.Abs(strength));
    }
}
