using Redoubt.Engine;

namespace Redoubt;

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
