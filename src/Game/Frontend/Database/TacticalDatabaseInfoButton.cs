using Redoubt.Engine;

namespace Redoubt;

/// <summary>An entry in the list of its page. Those that the player hasn't met can only be guessed.</summary>
public sealed class TacticalDatabaseInfoButton : HighlightWhenSelectedButton
{
    private const float UndiscoveredAlpha = 0.5f;

    public TacticalDatabaseListPage page = null!;

    public TacticalDatabaseInfo Entry { get; set; } = null!;

    public bool IsDiscovered => DiscoveryManager.IfPresent?.isDiscovered(Entry) == true;

    public void updateDiscoveredState()
    {
        Button.Interactable = IsDiscovered;
        getRequiredComponent<CanvasGroup>().Alpha = IsDiscovered ? 1 : UndiscoveredAlpha;
    }

    /// <summary>As if the player had clicked it.</summary>
    public void onClick(bool doSuppressClickAudio)
    {
        var before = SuppressClickAudio;
        SuppressClickAudio = doSuppressClickAudio;
        onClick();
        SuppressClickAudio = before;
    }

    protected override void onClick()
    {
        page.onInfoButtonClicked(this);
        base.onClick();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        updateDiscoveredState();
    }
}
