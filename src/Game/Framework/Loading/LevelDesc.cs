using Redoubt.Engine;

namespace Redoubt;

/// <summary>A playable level, as menus and the loading screen show it.</summary>
public sealed record LevelDesc
{
    public required string SceneName { get; init; }

    public required MissionIdentifier MissionIdentifier { get; init; }

    public required string MissionName { get; init; }

    /// <summary>The briefing.</summary>
    public string MainMenuDescription { get; init; } = "";

    public string LevelLoadingDescription { get; init; } = "";

    public Sprite? LoadingScreenImage { get; init; }

    public int MissionNumber => MissionIdentifier.MissionUniqueId;
}
