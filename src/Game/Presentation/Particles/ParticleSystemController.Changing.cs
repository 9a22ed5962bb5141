using Redoubt.Engine;

namespace Redoubt;

// What changes while the systems play; the time of the curves is the part of each system's duration that has passed.
public partial class ParticleSystemController
{
    private static readonly int distortionEnabledID = ShaderProperty.idOf("_DistortionEnabled");
    private static readonly int distortionStrengthID = ShaderProperty.idOf("_DistortionStrengthScaled");

    private readonly List<Distortion> distortions = [];

    /// <summary>How visible particles are that begin at this time; living ones stay as they are.</summary>
    public Curve? particleAlphaOverEmissionLifeTime;

    /// <summary>Multiplies the strength with which a material bends the picture behind it.</summary>
    public Curve? distortionOverParticleLife;

    private void findDistortions()
    {
        if (distortionOverParticleLife is null) return;
        foreach (var system in particleSystems)
        {
            if (system.Renderer is not { SharedMaterial: { } shared } renderer || shared.getInt(distortionEnabledID) != 1) continue;
            var material = renderer.ownMaterial();
            distortions.Add(new(system, material, material.getFloat(distortionStrengthID)));
        }
    }

    private void changeWhilePlaying()
    {
        if (ParticleSystemLastPlayTime is not { } start) return;
        var age = TimeManager.TimeSinceLevelLoaded - start;
        if (particleAlphaOverEmissionLifeTime is { } alpha)
        {
            foreach (var system in particleSystems)
                if (age < system.Duration) system.StartColour = system.StartColour.withAlpha(alpha.evaluate(age / system.Duration));
        }

        if (distortionOverParticleLife is not { } strength) return;
        foreach (var (system, material, original) in distortions)
            material.setFloat(distortionStrengthID, original * strength.evaluate(MathF.Min(age / system.Duration, 1)));
    }

    private void restoreDistortions()
    {
        foreach (var (_, material, original) in distortions) material.setFloat(distortionStrengthID, original);
    }

    private readonly record struct Distortion(ParticleSystem System, Material Material, float Strength);
}
