namespace Redoubt;

/// <summary>Who may hold a battle still. Each lets go for itself only.</summary>
[Flags]
public enum PauseOwner
{
    /// <summary>Whoever gives no name.</summary>
    Game = 1,
    Menu = 2,
    Tutorial = 4,
    Notification = 8,
    Debrief = 16,
}
