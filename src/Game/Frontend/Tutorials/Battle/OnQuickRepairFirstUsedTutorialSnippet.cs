/*
 * Once a quick repair has been executed and tryClaim succeeds, holds the battle with menus and
 * picking left as they are, and keeps the text clear of the unit to protect.
 */
namespace Redoubt;

public sealed class OnQuickRepairFirstUsedTutorialSnippet : BattleTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsQuickRepairTutorialComplete;
        set => Progress.IsQuickRepairTutorialComplete = value;
    }

    protected override void listen() =>
        CommandCentreManager.Instance.OnQuickRepairExecutedCallback.add(onQuickRepairExecuted);

    private void onQuickRepairExecuted()
    {
        if (!tryClaim()) return;
        // Who needs repairs may be aiming an airstrike as well.
        holdGame();
        TutorialScreen.placeTextClearOf(SceneManager.Instance.UnitToProtect!.Position);
        startSequence();
    }
}
