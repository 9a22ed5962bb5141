using System.Numerics;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>What feet and wheels have done to a road, told along its way.</summary>
/// <param name="Along">From the road's beginning.</param>
/// <param name="Aside">From its middle, positive to the right of those who arrive.</param>
/// <param name="Clear">0 where another road is as near.</param>
public readonly record struct RoadWear(float Along, float Aside, float Clear)
{
    /// <summary>The line that most have taken swings from side to side.</summary>
    private float FromLane => Aside - (layered(new(Along * 0.22f, 3, 1), 2) - 0.5f) * 0.62f;

    /// <summary>1 where everybody walks, 0 where hardly anybody does.</summary>
    public float Trodden => lerp(0.5f, smooth(0.42f, 0.08f, MathF.Abs(FromLane)), Clear);

    /// <summary>Two wheel tracks with the print of their treads; they come and go.</summary>
    public float Rut
    {
        get
        {
            var off = (MathF.Abs(FromLane) - 0.175f) / 0.036f;
            if (MathF.Abs(off) > 2.5f) return 0;
            var lasts = smooth(0.42f, 0.58f, layered(new(Along * 0.5f, 9, 4), 2));
            var tread = Along / 0.055f;
            return Clear * MathF.Exp(-off * off) * lasts * (tread - MathF.Floor(tread) < 0.5f ? 1 : 0.55f);
        }
    }

    /// <summary>Long streaks of what was dragged along or washed down; 0.5 on average.</summary>
    public float Streak => lerp(0.5f, layered(new(Along * 0.8f, Aside * 7, 6), 3), Clear);
}
