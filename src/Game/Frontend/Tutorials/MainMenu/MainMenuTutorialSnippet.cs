using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells the player in the main menu what his last battles have brought, while he may go on.</summary>
public abstract class MainMenuTutorialSnippet : TutorialSnippet
{
    /// <summary>The menu has appeared by then.</summary>
    private const float DisplayDelay = 1.5f;

    protected abstract bool IsDue { get; }

    protected override void listen()
    {
        if (IsDue) startRoutine(startDelayed());
    }

    private IEnumerator<Wait?> startDelayed()
    {
        yield return Yielders.getWaitScaled(DisplayDelay);
        startWhenPossible(static () => true, startIfStillDue);
    }

    /// <summary>The player may have done it himself during the lesson before.</summary>
    private void startIfStillDue()
    {
        if (IsDue) startSequence();
        else onTutorialSnippetComplete();
    }
}
