using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Packing;

/// <summary>One animation of a set. A clip is either built as a model for each facing and moment, or painted directly.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    public int Facings { get; init; } = 16;

    public int Frames { get; init; } = 1;

    public float FramesPerSecond { get; init; } = 12;

    public bool Loops { get; init; }

    public bool HasShadow { get; init; } = true;

    public bool HasOutline { get; init; } = true;

    /// <summary>Builds the model for a facing in degrees and a moment from 0 to 1.</summary>
    public Func<float, float, Model>? Build { get; init; }

    /// <summary>What throws the shadow, where the model itself would throw an ugly one.</summary>
    public Func<float, float, Model>? Cast { get; init; }

    /// <summary>For things that fly: the pivot of the body lies this high above that of its shadow.</summary>
    public float Height { get; init; }

    /// <summary>Part of the model that another sprite shows; only what differs from it is kept.</summary>
    public Func<float, Model>? Behind { get; init; }

    /// <summary>Paints a frame by number at so many pixels a unit.</summary>
    public Func<int, float, BakedPicture>? Paint { get; init; }

    /// <summary>Something small that changes when the painted frames would; the middle frame if not given.</summary>
    public Func<BakedPicture>? Proof { get; init; }

    /// <summary>The clip whose frames this one shows from last to first.</summary>
    public string? Reversed { get; init; }

    /// <summary>Loops end one step before they start again; others reach their last pose.</summary>
    public float moment(int frame) => Frames == 1 ? 0 : frame / (float)(Loops ? Frames : Frames - 1);

    public float angle(int facing) => Facings == 1 && SingleAngle is { } angle ? angle : facing * 360f / Facings;

    /// <summary>The direction of a clip with one facing; toward the viewer if not given.</summary>
    public float? SingleAngle { get; init; } = 180;
}
