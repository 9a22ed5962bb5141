namespace Redoubt;

/// <summary>The tags of scene objects.</summary>
public static class GlobalTags
{
    public const string IN_PRIMARY_WAVE = "In Primary Wave";
    public const string IN_SECONDARY_WAVE = "In Secondary Wave";

    /// <summary>A weapon particle that hits such an object leaves no impact effect.</summary>
    public const string PARTICLE_ABSORBER = "Particle Absorber";
}
