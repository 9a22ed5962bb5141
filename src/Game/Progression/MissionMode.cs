namespace Redoubt;

/// <summary>How a mission is played. Masks combine several.</summary>
[Flags]
public enum MissionMode
{
    Medium = 1,
    Hard = 2,
    Survival = 4,
}
