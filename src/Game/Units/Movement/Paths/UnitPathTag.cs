namespace Redoubt;

/// <summary>What a path is for. Spawners choose paths by a mask.</summary>
[Flags]
public enum UnitPathTag
{
    Standard = 1,
    Teleport = 2,
    Boss = 4,
}
