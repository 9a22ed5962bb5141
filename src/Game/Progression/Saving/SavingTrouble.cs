namespace Redoubt;

/// <summary>What may happen to the player's progress that he should know.</summary>
[Flags]
public enum SavingTrouble
{
    None = 0,

    /// <summary>A file couldn't be read. It is kept under another name.</summary>
    Damaged = 1,

    /// <summary>The disk is full, or the folder may not be written.</summary>
    NotSaved = 2,

    /// <summary>Another game was first and keeps the files; this one saves nothing.</summary>
    OtherGameRuns = 4,
}
