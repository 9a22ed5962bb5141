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
