namespace Redoubt;

/// <summary>A step that builds or improves a unit during a battle.</summary>
public abstract class UnitUpgrade : UnitMenuAction
{
    /// <summary>What the step places: a tower, the gun on the command centre, a wall.</summary>
    public Template? UpgradeTemplate { get; set; }

    /// <summary>Played on the new unit.</summary>
    public TemplateDesc<EffectBundle>? UpgradeCompleteEffectBundleTemplate { get; set; }

    /// <summary>Of the unit that the step produces.</summary>
    public int UpgradeLevel { get; set; } = 1;

    /// <summary>In credits, after research.</summary>
    public abstract int Cost { get; }

    public override bool IsAvailable => !IsLocked;
}
