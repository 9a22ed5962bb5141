using Redoubt.Engine;

namespace Redoubt;

/// <summary>How an arc gets from its start to its end.</summary>
public enum ArcPropagation
{
    Instant,

    /// <summary>At <see cref="ArcLine.GlobalSpeed"/>.</summary>
    GlobalSpeed,

    /// <summary>It arrives when the ray's life is over.</summary>
    LifeTime,
}

/// <summary>One of the lines that an <see cref="ArcRay"/> is drawn with.</summary>
public sealed class ArcLine(LineRenderer line)
{
    public LineRenderer Line => line;

    public ArcPropagation Propagation { get; set; }

    /// <summary>World units a second.</summary>
    public float GlobalSpeed { get; set; } = 20;

    /// <summary>World units that the line strays from the straight way.</summary>
    public float Swing { get; set; } = 0.15f;
}
