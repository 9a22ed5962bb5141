namespace Redoubt.Engine;

/// <summary>Which force fields act on a system.</summary>
public sealed class ParticleForces
{
    private readonly List<ParticleForceField> chosen = [];

    public bool IsEnabled { get; set; }

    public float Multiplier { get; set; } = 1;

    /// <summary>Only fields that were added count; otherwise all active ones on the layers of the mask.</summary>
    public bool UsesChosenFieldsOnly { get; set; }

    public int LayerMask { get; set; } = -1;

    public IReadOnlyList<ParticleForceField> Chosen => chosen;

    public void add(ParticleForceField field)
    {
        if (!chosen.Contains(field)) chosen.Add(field);
    }

    internal bool heeds(ParticleForceField field) =>
        UsesChosenFieldsOnly ? chosen.Contains(field) : (LayerMask & 1 << field.SceneObject.Layer) != 0;
}
