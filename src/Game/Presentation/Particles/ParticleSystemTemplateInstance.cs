namespace Redoubt;

/// <summary>Particles that a unit always has, with what this unit changes of them.</summary>
public sealed class ParticleSystemTemplateInstance : TemplateInstance<ParticleSystemController>
{
    public float? ParticleStartSizeOverride { get; set; }

    public float? ConstantEmissionRateOverride { get; set; }
}
