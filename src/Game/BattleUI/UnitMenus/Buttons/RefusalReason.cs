namespace Redoubt;

/// <summary>Why a menu doesn't do what the player wants.</summary>
public enum RefusalReason
{
    NotEnoughCredits,

    /// <summary>The unit is being changed or has something else to do.</summary>
    Busy,
    NotCharged,

    /// <summary>The place or the unit that he has picked.</summary>
    OutOfReach,
}
