namespace Redoubt;

/// <summary>Which path a unit follows, and how far it has come.</summary>
public sealed class PathFollowData : EnhancedBehaviour
{
    /// <summary>Another path begins at its first point.</summary>
    public IPath? Path
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            CurrentIndexOfPath = 0;
        }
    }

    /// <summary>The point that the unit is heading to.</summary>
    public int CurrentIndexOfPath
    {
        get;
        set
        {
            field = value;
            HasReachedEnd = false;
        }
    }

    /// <summary>The unit has been at the last point; the index stays there.</summary>
    public bool HasReachedEnd { get; set; }

    public override void onRelease()
    {
        base.onRelease();
        Path = null;
        CurrentIndexOfPath = 0;
    }
}
