/*
 * Grows a disc to a tower's range and fades it out again. One tween works on the size and one on
 * the alpha, and a new order first kills what would work against it. Locking holds off
 * hideRangeVisualisation only; releaseRangeVisualisation removes the disc all the same.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows on the ground how far a tower on this platform reaches.</summary>
public sealed class TowerRangeVisualisationController : CompRefEnhancedBehaviour
{
    private const float GrowTime = 0.25f;

    /// <summary>A disc of radius 1.</summary>
    public SpriteRenderer disc = null!;

    private Tween sizeTween;
    private Tween fadeTween;

    public bool IsRangeVisualisationLockedVisible { get; set; }

    private bool IsInRealTime => InGameUIManager is { DoAllowTowerSelectionWhenPaused: true };

    /// <param name="tower">Also one that only might be built here.</param>
    public void displayRangeVisualisation(TowerUnit tower)
    {
        sizeTween.kill();
        // A fade left running would switch the disc off at its end, through onComplete.
        fadeTween.kill();
        // A disc still in sight goes on from the size it has.
        if (!disc.Enabled) disc.Transform.LocalScale = new(0.5f);
        (disc.Enabled, disc.Alpha) = (true, 1);
        // With a radius of 1 the scale equals the range: a MaxRange of 6 ends at scale 6.
        sizeTween = disc.Transform.scaleTo(tower.MaxRange, GrowTime).withEase(Ease.OutCubic).inRealTime(IsInRealTime);
    }

    public void hideRangeVisualisation(float fadeTime)
    {
        if (!disc.Enabled || IsRangeVisualisationLockedVisible) return;
        fadeTween.kill();
        if (fadeTime > 0) fadeTween = disc.fadeTo(0, fadeTime).inRealTime(IsInRealTime).onComplete(releaseRangeVisualisation);
        else releaseRangeVisualisation();
    }

    public void releaseRangeVisualisation()
    {
        sizeTween.kill();
        fadeTween.kill();
        disc.Enabled = false;
    }

    public override void onRelease()
    {
        base.onRelease();
        IsRangeVisualisationLockedVisible = false;
        releaseRangeVisualisation();
    }
}
