/*
 * Teaches the upgrade of the command centre, if research and the upgrade manager allow one when
 * listen runs. Only then does the base class wait for the camera and a quiet moment and call
 * startTutorial, which pauses, goes to the centre and selects it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>In the first mission after the research that allows it.</summary>
public sealed class OnCommandCentreCanBeUpgradedTutorialSnippet : OnMissionBegunTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsCommandCentreUpgradeTutorialComplete;
        set => Progress.IsCommandCentreUpgradeTutorialComplete = value;
    }

    public override void onTutorialSnippetComplete()
    {
        if (CommandCentreManager.IfPresent?.CommandCentre is { } centre) deselect(centre);
        base.onTutorialSnippetComplete();
    }

    protected override void listen()
    {
        var research = PurchasedUpgradeManager.Instance;
        // Either is enough: level 2 of the centre or level 1 of its machine gun.
        var isUnlocked = !research.isUnitUpgradeLocked(UnitClass.CommandCentre, 2)
            || !research.isUnitUpgradeLocked(UnitClass.CommandCentreMachineGun, 1);
        if (isUnlocked && UpgradeManager.Instance.CanUpgradeCommandCentre) base.listen();
    }

    protected override void startTutorial()
    {
        // Checked before the pause, which would otherwise hold the battle with no sequence to end
        // it.
        if (CommandCentreManager.Instance.CommandCentre is not { } centre) return;
        pauseAndDisableInputs();
        moveCameraTo(centre.Position, () =>
        {
            selectAlone(centre, InGameUIManager.Instance.CommandCentreUpgradeMenu!.SceneObject, InGameUIManager.Instance.CommandCentreInfoBox!.SceneObject);
            startSequence();
        });
    }
}
