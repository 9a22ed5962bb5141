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
        var discoveries = GlobalManagerRegistry.getManager<DiscoveryManager>();
        if (discoveries?.isDiscovered(entry) == true) return;
        GlobalManagerRegistry.getManager<PlayerNotificationManager>()?.announce(entry);
        discoveries?.addDiscoveredTutorialEntry(entry.UniqueId);
    }

    /// <summary>Finds out when the tutorial is due. Called only while the player doesn't know it.</summary>
    protected abstract void listen();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        TutorialSnippetManager = GlobalManagerRegistry.getManager<TutorialSnippetManager>()!;
        GlobalTutorialCoordinator = GlobalManagerRegistry.getManager<GlobalTutorialCoordinator>()!;
        TutorialScreen = GlobalManagerRegistry.getManager<TutorialScreen>()!;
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

    /// <summary>False while another tutorial plays: then the next occasion counts. No lesson follows the end of a mission.</summary>
    protected bool tryClaim()
    {
        if (GlobalTutorialCoordinator.IsTutorialPlaying || !SceneObject.Active
            || SceneManager is { IsMissionComplete: true } or { IsMissionFailed: true }) return false;
        return GlobalTutorialCoordinator.IsTutorialPlaying = true;
    }

    /// <summary>Starts now or after the tutorial that plays.</summary>
    protected void claimOrQueue(Action start)
    {
        if (GlobalTutorialCoordinator.IsTutorialPlaying)
            GlobalTutorialCoordinator.registerOnCanShowTutorialCallback(() => claimOrQueue(start));
        else if (tryClaim()) start();
    }

    protected void startSequence() => sequencer.SceneObject.Active = true;
}
