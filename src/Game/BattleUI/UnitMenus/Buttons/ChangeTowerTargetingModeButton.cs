/*
 * A click reaches applyAction, which looks up the mapping that follows the subject's current mode,
 * stores its mode and shows its image and name.
 */
namespace Redoubt;

/// <summary>Each click chooses the next targeting mode. The button always shows the one in force.</summary>
public sealed class ChangeTowerTargetingModeButton : ActionButton<ITargetingModeController, ChangeTowerTargetingMode>
{
    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        base.setSubject(subject);
        // MenuAction must be set before a subject is; a null subject leaves the look unchanged.
        if (SubjectOfAction is { } tower) show(MenuAction!.getTargetingModeMapping(tower.TargetingMode));
    }

    /// <summary>
    /// The base version would paint the entry's own image over that of the current mode.
    /// </summary>
    public override void reset() { }

    protected override void onClick()
    {
        base.onClick();
        UnitMenu.resetButtonStates(this);
    }

    protected override bool applyAction()
    {
        var next = MenuAction!.getNextTargetingModeMapping(SubjectOfAction!.TargetingMode);
        SubjectOfAction.TargetingMode = next.TargetingMode;
        show(next);
        return true;
    }

    private void show(TargetingModeToButtonSpriteMapping mode)
    {
        ButtonImage?.Painting = mode.Image;
        tag?.Text = mode.Name;
    }
}
