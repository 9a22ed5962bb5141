namespace Redoubt.Engine;

public enum ParticleSpace
{
    /// <summary>Particles move and turn with their object.</summary>
    Local,

    /// <summary>Once emitted, particles stay behind.</summary>
    World,
}
