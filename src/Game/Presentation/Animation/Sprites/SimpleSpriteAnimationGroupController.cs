/*
 * Finds the flip-books below it once, when it is created, and keeps them switched off whenever the
 * group is not playing. playAll switches them on and starts them with one shared callback, and a
 * counter of the plays still running decides when the whole group is hidden again. With three
 * flip-books the counter goes 3, 2, 1, 0, and only the last end hides them.
 */
namespace Redoubt;

/// <summary>
/// Plays all flip-books below it together, such as the explosions of a wall. They must not play by themselves, or the group
/// would wait for them for ever.
/// </summary>
public sealed class SimpleSpriteAnimationGroupController : EnhancedBehaviour
{
    private readonly List<SimpleSpriteAnimationManager> simpleSpriteAnimationManagers = [];
    private readonly Action<AnimationPlaybackState> onAnimationCompleteAction;
    private int numberOfAnimationsCurrentlyPlaying;

    public SimpleSpriteAnimationGroupController() => onAnimationCompleteAction = onAnimationComplete;

    public void playAll()
    {
        // A call during a running play is ignored, so the counter cannot mix two plays.
        if (numberOfAnimationsCurrentlyPlaying != 0) return;
        // Set to the full number before the first start: counting up inside the loop could reach
        // zero early and hide the group if one ended at once.
        numberOfAnimationsCurrentlyPlaying = simpleSpriteAnimationManagers.Count;
        foreach (var animation in simpleSpriteAnimationManagers)
        {
            animation.SceneObject.Active = true;
            animation.play(onAnimationCompleteAction);
        }
    }

    public override void onRelease()
    {
        base.onRelease();
        // A child that still plays and holds its callback counts itself down here; the others
        // report nothing, so the counter is set to zero by hand for the next playAll.
        foreach (var animation in simpleSpriteAnimationManagers) animation.stop();
        numberOfAnimationsCurrentlyPlaying = 0;
        hide();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(simpleSpriteAnimationManagers, includeInactive: true);
        hide();
    }

    /// <summary>
    /// Runs for plays that were cut short as well as for finished ones, so both count down.
    /// </summary>
    private void onAnimationComplete(AnimationPlaybackState state)
    {
        numberOfAnimationsCurrentlyPlaying--;
        if (numberOfAnimationsCurrentlyPlaying < 0)
            logError($"Number of animations playing cannot be less than zero [{numberOfAnimationsCurrentlyPlaying}]");
        if (numberOfAnimationsCurrentlyPlaying == 0) hide();
    }

    private void hide()
    {
        foreach (var animation in simpleSpriteAnimationManagers) animation.SceneObject.Active = false;
    }
}
