namespace Redoubt;

/// <summary>An experience level: the points that belong to it, and what reaching it pays.</summary>
public readonly record struct ExperiencePointLevel(int MinPoints, int MaxPoints, int UnlockTechPointsAwarded);
