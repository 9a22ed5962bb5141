/*
 * Runs openPage on a click, before the base button's own handling.
 */
namespace Redoubt;

public sealed class TacticalDatabaseTabButton : HighlightWhenSelectedButton
{
    public Action openPage = null!;

    protected override void onClick()
    {
        openPage();
        base.onClick();
    }
}
