using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Leads a new player to his first research and on to his first mission. It only marks the next step: whoever goes elsewhere is
/// free to, and the lesson goes on from where he is.
/// </summary>
public sealed class MainMenuTutorialManager : SingletonManager
{
    /// <summary>The first one that isn't done is shown.</summary>
    public MainMenuTutorialStep[] steps = [];

    /// <summary>The player has gone his own way: nothing is said or marked until he comes back.</summary>
    public Func<bool> isDeclined = static () => false;

    /// <summary>Lies around what the player shall press.</summary>
    public RectTransform highlight = null!;

    private MainMenuTutorialStep? current;
    private bool isResting;

    public void onMainMenuTutorialCompleted()
    {
        TutorialSnippetManager.Instance.Progress.IsMainMenuTutorialComplete = true;
        TutorialSnippetManager.Instance.save();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (TutorialSnippetManager.Instance.Progress.IsMainMenuTutorialComplete)
        {
            SceneObject.Active = false;
            return;
        }

        GlobalTutorialCoordinator.Instance.IsTutorialPlaying = true;
        PlayerNotificationManager.Instance.IsLinkToTacticalDatabaseEntryEnabled = false;
        // The lesson is about buying it.
        if (!PurchasedUpgradeManager.Instance.isAbilityLocked(AbilityClass.Bomber)) PurchasedUpgradeManager.Instance.sellAllPurchases();
        TechPointsManager.Instance.Points = Math.Max(TechPointsManager.Instance.Points, MainMenuManager.FirstTechPoints);
    }

    protected override void onFrame()
    {
        // There is nothing to press before the menu has appeared.
        if (MainMenuManager.Instance.menuUiCanvasGroup.Alpha < 1) return;
        var next = Array.Find(steps, static step => !step.IsDone());
        if (isResting != isDeclined())
        {
            isResting = !isResting;
            if (isResting) hide();
            else if (next == current && next is not null) show(next);
        }

        if (next == current || isResting) return;
        if (current?.IsDone() == true) current.Complete?.Invoke();
        current = next;
        if (next is null) end();
        else show(next);
    }

    private void show(MainMenuTutorialStep step)
    {
        step.Begin?.Invoke();
        TutorialScreen.Instance.say(step.Line, static () => { });
        highlight.SceneObject.setParent(step.Subject(), keepWorldPlace: false);
        highlight.SceneObject.Active = true;
        highlight.stretch(-step.Margin, -step.Margin, -step.Margin, -step.Margin);
    }

    private void hide()
    {
        highlight.SceneObject.Active = false;
        TutorialScreen.Instance.hideTextWhenRead();
    }

    private void end()
    {
        hide();
        PlayerNotificationManager.Instance.IsLinkToTacticalDatabaseEntryEnabled = true;
        SceneObject.Active = false;
        GlobalTutorialCoordinator.Instance.IsTutorialPlaying = false;
    }
}
