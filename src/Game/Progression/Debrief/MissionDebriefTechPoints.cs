/*
 * Turns the experience counted so far into tech points and shows them as a growing sum. Each call
 * from MissionDebriefTotalScore compares the level before the battle with the present one, so the
 * result is the whole sum and not an increment. It only displays; nothing is paid here.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tech points that this debrief has paid; hidden until there are some.</summary>
public sealed class MissionDebriefTechPoints : EnhancedBehaviour
{
    private int totalTechPointsAwarded;
    private Tween punchTween;

    public MissionDebriefTotalScore Score { get; set; } = null!;

    public TextLabel TechPointsText { get; set; } = null!;

    /// <summary>What is shown with the first point.</summary>
    public SceneObject Badge { get; set; } = null!;

    public Audio? TechPointsAudio { get; set; }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Score.OnExperienceCountedCallback.add(onExperienceCounted);
    }

    private void onExperienceCounted(int experienceBefore, int experienceNow)
    {
        var levels = ExperiencePointsManager.Instance.sharedExperiencePointLevelsDefinition;
        var techPoints = levels.getTechPointsForMovingBetweenLevels(
            levels.getCurrentExperienceLevelForPoints(experienceBefore), levels.getCurrentExperienceLevelForPoints(experienceNow));
        // Most ticks cross no level and end here. As the sum starts at 0, the badge stays
        // untouched until the first point.
        if (techPoints == totalTechPointsAwarded) return;
        totalTechPointsAwarded = techPoints;
        TechPointsText.set($"+{totalTechPointsAwarded}");
        Badge.Active = true;
        if (IsActiveAndEnabled) TechPointsAudio?.playRandom(SceneObject);
        // Points that follow within the half second share the punch already playing, so that
        // scalings don't overlap.
        if (!punchTween.IsPlaying)
            punchTween = Transform.punchScale(new Vector3(0.2f), 0.5f, vibrato: 0, elasticity: 0).inRealTime();
    }
}
