using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A stretch of a mine's narrow track: rails that wheels keep bright, on sleepers half buried in the ground.</summary>
public static class Track
{
    private const float HalfGauge = 0.16f, HalfSleeper = 0.27f;

    /// <param name="way">From the model's middle: a sleeper lies at each of its points but the last, where the next stretch begins.</param>
    public static Model build(Vector2[] way)
    {
        var m = new Model(0);
        for (var i = 0; i < way.Length - 1; i++)
        {
            var along = Vector2.Normalize(way[i + 1] - way[i]);
            Vector3 from = v(way[i].X, 0, way[i].Y), to = v(way[i + 1].X, 0, way[i + 1].Y), across = v(along.Y, 0, -along.X);
            m.rod(CanvasDark, from - across * HalfSleeper, from + across * HalfSleeper, 0.036f);
            foreach (var side in (float[])[-HalfGauge, HalfGauge])
                m.rod(Steel, from + across * side + v(0, 0.045f, 0), to + across * side + v(0, 0.045f, 0), 0.017f);
        }

        return m;
    }
}
