using Redoubt.Engine;

namespace Redoubt;

/// <summary>What one level of the command centre consists of; the other level's parts sleep meanwhile.</summary>
public sealed class CommandCentreSwappable
{
    public required SceneObject Parent { get; init; }

    public required int FullHealthValue { get; init; }

    /// <summary>What the player reads about it; without one the entry of the level before stays.</summary>
    public TowerInfo? Info { get; init; }

    /// <summary>For the gun on the roof.</summary>
    public required Transform MachineGunAttachPoint { get; init; }

    public CommandCentreRadarSpriteAnimationManager? RadarSpriteAnimationManager { get; init; }

    /// <summary>Holds the menu and the button that starts the first wave.</summary>
    public SceneObject? UiParent { get; init; }
}
