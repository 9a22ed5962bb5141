namespace Redoubt;

/// <summary>
/// Teaches one thing, once, when the player first meets it. Its sequence says the lines and must end with
/// <see cref="onTutorialSnippetComplete"/>. The sequencer lies below it, switched off until the tutorial starts.
/// </summary>
public abstract class TutorialSnippet : CompRefEnhancedBehaviour
{
    /// <summary>What the tactical database gains; none for no entry.</summary>
    public TutorialInfo? tacticalDatabaseTutorialInfo;

    public Sequencer sequencer = null!;

    protected TutorialProgressionData Progress => TutorialSnippetManager.Progress;

    /// <summary>Saved for ever.</summary>
    protected abstract bool IsTutorialComplete { get; set; }

    protected TutorialSnippetManager TutorialSnippetManager { get; private set; } = null!;

    protected GlobalTutorialCoordinator GlobalTutorialCoordinator { get; private set; } = null!;

    protected TutorialScreen TutorialScreen { get; private set; } = null!;

    /// <summary>Says that the player has learned it.</summary>
    public virtual void onTutorialSnippetComplete()
    {
        TutorialScreen.hideText();
        learnWithoutLesson();
        GlobalTutorialCoordinator.IsTutorialPlaying = false;
    }

    /// <summary>Also for steps of sequences that teach more than one thing.</summary>
    public static void unlockEntry(TutorialInfo entry)
    {
        var discoveries = DiscoveryManager.IfPresent;
        if (discoveries?.isDiscovered(entry) == true) return;
        PlayerNotificationManager.IfPresent?.announce(entry);
        discoveries?.addDiscoveredTutorialEntry(entry.UniqueId);
    }

    /// <summary>Finds out when the tutorial is due. Called only while the player doesn't know it.</summary>
    protected abstract void listen();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        TutorialSnippetManager = TutorialSnippetManager.Instance;
        GlobalTutorialCoordinator = GlobalTutorialCoordinator.Instance;
        TutorialScreen = TutorialScreen.Instance;
        if (IsTutorialComplete) SceneObject.Active = false;
        else listen();
    }

    /// <summary>Another tutorial may play meanwhile.</summary>
    protected void learnWithoutLesson()
    {
        IsTutorialComplete = true;
        TutorialSnippetManager.save();
        SceneObject.Active = false;
        if (tacticalDatabaseTutorialInfo is { } entry) unlockEntry(entry);
    }

    /// <summary>False while another tutorial plays, and a while after it: then the next occasion counts.</summary>
    protected bool tryClaim()
    {
        if (!GlobalTutorialCoordinator.CanShowTutorial || !SceneObject.Active) return false;
        return GlobalTutorialCoordinator.IsTutorialPlaying = true;
    }

    /// <summary>Starts as soon as no other tutorial is in the way and it is asked for: the question is repeated until then.</summary>
    protected void startWhenPossible(Func<bool> isGoodMoment, Action start) => GlobalTutorialCoordinator.registerOnCanShowTutorialCallback(() =>
    {
        if (!SceneObject.Active) return true;
        if (!isGoodMoment() || !tryClaim()) return false;
        start();
        return true;
    });

    protected void startSequence() => sequencer.SceneObject.Active = true;
}
