using Redoubt.Engine;

namespace Redoubt;

/// <summary>An entry of a radial menu: how its button looks and whether it can be chosen. The button carries it out.</summary>
public abstract class UnitMenuAction : CompRefEnhancedBehaviour
{
    /// <summary>The button that shows this entry.</summary>
    public Template? UIButtonTemplate { get; set; }

    /// <summary>Among those of a full menu, from above to the right; none to follow the entry before it.</summary>
    public int? FixedPlace { get; set; }

    public IPainting? ButtonImage { get; set; }

    /// <summary>After a first click has shown what the entry would do.</summary>
    public IPainting? PreviewButtonImage { get; set; }

    /// <summary>Once the action has been accepted.</summary>
    public IPainting? ActionedButtonImage { get; set; }

    /// <summary>The entry isn't offered at all.</summary>
    public virtual bool IsLocked => false;

    public virtual bool IsInteractable { get; set; } = true;

    /// <summary>The entry is offered when a menu's entries are made.</summary>
    public virtual bool IsAvailable => true;

    /// <summary>Restrictions don't survive reuse.</summary>
    public override void onRelease()
    {
        base.onRelease();
        IsInteractable = true;
    }
}
