using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Changes the look of some things away from the usual one and back again, in an uneven rhythm, for as long as it is switched
/// on. Switched off, it leaves them as they are.
/// </summary>
public abstract class Flicker : CompRefEnhancedBehaviour
{
    /// <summary>Seconds that things keep their usual look.</summary>
    public Range timeBetweenFlickers = new(0.2f, 0.8f);

    /// <summary>Seconds of one change and its return.</summary>
    public Range flickerPeriod = new(0.1f, 0.4f);

    public Ease ease = Ease.InOutBounce;

    /// <summary>Seconds before the first change.</summary>
    public Optional<float> initialDelaySeconds;

    /// <summary>Goes on in a paused battle.</summary>
    public bool ignoreTimeScale;

    /// <summary>Goes on while a battle is paused only for choosing towers.</summary>
    public bool canFlickerWhenPaused;

    private readonly List<Tween> tweens = [];
    private readonly Action changeAction;
    private readonly Action turnAction;
    private bool isChanged;

    protected Flicker()
    {
        changeAction = change;
        turnAction = () =>
        {
            isChanged = !isChanged;
            change();
        };
    }

    protected abstract bool IsEmpty { get; }

    private bool IsInRealTime => ignoreTimeScale || (canFlickerWhenPaused
        && InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true });

    /// <summary>Looks for the things again, as after a change of what is shown.</summary>
    public abstract void initialise();

    public override void onRelease()
    {
        base.onRelease();
        stop();
    }

    /// <summary>Starts one tween for each thing and hands it to <see cref="add"/>.</summary>
    protected abstract void startTweens(bool isAway, float duration);

    protected void add(Tween tween) => tweens.Add(tween);

    protected virtual void stop()
    {
        foreach (var tween in tweens) tween.kill();
        tweens.Clear();
    }

    /// <summary>The next time begins with the usual look.</summary>
    protected void forgetChange() => isChanged = false;

    protected override void onCreated()
    {
        base.onCreated();
        initialise();
    }

    protected override void onEnabled()
    {
        stop();
        if (initialDelaySeconds is { HasValue: true, Value: var delay }) tweens.Add(Tweens.after(delay, changeAction).inRealTime(IsInRealTime));
        else change();
    }

    protected override void onDisabled() => stop();

    private void change()
    {
        tweens.Clear();
        if (IsEmpty) return;
        var duration = flickerPeriod.RandomForLooks / 2;
        var wait = isChanged ? 0 : timeBetweenFlickers.RandomForLooks;
        startTweens(!isChanged, duration);
        var isReal = IsInRealTime;
        for (var i = 0; i < tweens.Count; i++) tweens[i] = tweens[i].withEase(ease).withDelay(wait).inRealTime(isReal);
        // Last, and of its own: a thing that is destroyed on the way reports nothing.
        tweens.Add(Tweens.after(wait + duration, turnAction).inRealTime(isReal));
    }
}
