namespace Redoubt;

/// <summary>Plays and stops all particle systems of an effect.</summary>
public class ParticleSystemController : CompRefEnhancedBehaviour
{
    public virtual float StartSize { get; set; }

    public virtual float ConstantEmissionRateOverTime { get; set; }

    public int RenderOrderInLayer { get; set; }

    public virtual void play() { }

    public virtual void stop() { }

    /// <summary>Lets the particles come from the outline of a sprite.</summary>
    public virtual void emitFromVertexPositions(SpriteGeometryHelper spriteGeometry) { }

    public void restoreDefaultRenderingOrder() { }
}
