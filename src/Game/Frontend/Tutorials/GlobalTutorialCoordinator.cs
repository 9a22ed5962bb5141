using Redoubt.Engine;

namespace Redoubt;

/// <summary>One tutorial at a time, with time between them to play. Who can't start at once may wait.</summary>
public sealed class GlobalTutorialCoordinator : SingletonManager
{
    /// <summary>Scaled seconds.</summary>
    private const float TimeBetweenQuestions = 0.25f;

    /// <summary>Scaled seconds from one tutorial to the next, in which the player tries out what he has learned.</summary>
    public float timeToPlay;

    private readonly List<Func<bool>> waiting = [];
    private double lastEnd = double.NegativeInfinity;
    private double nextQuestion;

    /// <summary>Who starts a tutorial sets it, and takes it back at the end.</summary>
    public bool IsTutorialPlaying
    {
        get;
        set
        {
            if (field && !value) lastEnd = Time.Scaled;
            field = value;
        }
    }

    public bool CanShowTutorial => !IsTutorialPlaying && Time.Scaled - lastEnd >= timeToPlay;

    /// <summary>Asked again and again while a tutorial could start, until it says that it has, or that it need not any more.</summary>
    public void registerOnCanShowTutorialCallback(Func<bool> tryStart) => waiting.Add(tryStart);

    protected override void onFrame()
    {
        if (Time.Scaled < nextQuestion) return;
        nextQuestion = Time.Scaled + TimeBetweenQuestions;
        for (var i = 0; i < waiting.Count && CanShowTutorial; i++)
            if (waiting[i]()) waiting.RemoveAt(i--);
    }
}
