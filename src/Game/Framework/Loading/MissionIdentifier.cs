namespace Redoubt;

/// <summary>Ties a level to its saved record, and gives the mission its number. Numbers begin with 1.</summary>
public sealed record MissionIdentifier(int MissionUniqueId);
