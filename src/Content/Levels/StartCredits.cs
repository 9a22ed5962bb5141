namespace Redoubt.Content;

/// <summary>What the player has to spend before the first wave. Medium and hard missions begin alike.</summary>
public readonly record struct StartCredits(int Campaign, int Survival);
