namespace Redoubt.Engine;

/// <summary>How a motion gathers and loses speed. In: slow start; Out: slow end.</summary>
public enum Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InCircle,
    OutCircle,
    InOutCircle,

    /// <summary>Back swings beyond the ends, elastic rings out, bounce falls and rebounds.</summary>
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
    InBounce,
    OutBounce,
    InOutBounce,
}
