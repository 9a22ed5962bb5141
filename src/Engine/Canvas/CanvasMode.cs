namespace Redoubt.Engine;

public enum CanvasMode
{
    /// <summary>Over everything else; world positions below it are pixels of the screen.</summary>
    OverScreen,

    /// <summary>Fills the view of a camera and goes with it.</summary>
    InFrontOfCamera,

    /// <summary>Stands where its object stands, in the size of its rectangle.</summary>
    InWorld,
}
