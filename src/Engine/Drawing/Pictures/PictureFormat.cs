namespace Redoubt.Engine;

/// <summary>How the graphics device keeps pictures.</summary>
public enum PictureFormat
{
    Plain,

    /// <summary>Packed blocks, a quarter of the size and hardly to be told from plain pixels.</summary>
    Blocks,

    /// <summary>
    /// Those of atlases half as wide and half as high, for devices that can't read blocks. They are drawn twice as fine as
    /// a screen 1080 high shows them, so only much larger ones tell.
    /// </summary>
    HalfSize,
}
