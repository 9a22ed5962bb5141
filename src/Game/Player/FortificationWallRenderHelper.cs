namespace Redoubt;

/// <summary>Draws a fortification wall.</summary>
public class FortificationWallRenderHelper : EnhancedBehaviour
{
    /// <summary>Holds the rising wall short of its full height.</summary>
    public virtual void blockFromFullyRaising() { }
}
