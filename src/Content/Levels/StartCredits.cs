namespace Redoubt.Content;

/// <summary>What the player has to spend before the first wave.</summary>
public readonly record struct StartCredits(int Medium, int Hard, int Survival);
