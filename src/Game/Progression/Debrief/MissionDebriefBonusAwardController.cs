using Redoubt.Engine;

namespace Redoubt;

/// <summary>The list of awards, which are given one after the other.</summary>
public sealed class MissionDebriefBonusAwardController : EnhancedBehaviour
{
    /// <summary>Real seconds in which the points of an award are counted.</summary>
    private const float bonusAwardDisplayTime = 1;

    private static readonly Wait betweenAwards = Wait.realSeconds(1.3f);

    private readonly List<MissionDebriefBonusAward> missionDebriefBonusAwards = [];

    /// <summary>Returns the points of all together. What happens later changes nothing.</summary>
    public int decideAwards()
    {
        SceneObject.getComponentsInChildren(missionDebriefBonusAwards, includeInactive: true);
        foreach (var award in missionDebriefBonusAwards) award.SceneObject.Active = award.IsAvailable;
        missionDebriefBonusAwards.RemoveAll(award => !award.IsAvailable || !award.IsAwarded);
        return missionDebriefBonusAwards.Sum(award => award.ExperiencePoints);
    }

    /// <summary>Ends when the last award has been counted.</summary>
    public IEnumerable<Wait?> applyAwards(MissionDebriefTotalScore score)
    {
        foreach (var award in missionDebriefBonusAwards)
        {
            award.visualiseAwardApplication(bonusAwardDisplayTime);
            score.increaseScoreBy(award.ExperiencePoints, bonusAwardDisplayTime, 0);
            yield return betweenAwards;
        }
    }

    public void complete()
    {
        foreach (var award in missionDebriefBonusAwards) award.complete();
    }
}
