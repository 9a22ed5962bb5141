/*
 * Releases its scene object to ResourceManager at first activation, after a delay, if the current
 * mission mode is among missionModes.
 */
namespace Redoubt;

/// <summary>Like <see cref="DestroyByMissionMode"/>, for what belongs to the pool.</summary>
public sealed class ReleaseToCacheByMissionMode : InjectableEnhancedBehaviour
{
    private const float ReleaseDelay = 0.5f;

    public MissionMode missionModes;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // With Hard and Survival set (6), Hard gives 6 & 2 = 2 and releases; Medium gives 6 & 1 =
        // 0 and stays.
        if ((missionModes & DifficultyManager.Instance.MissionMode) != 0) ResourceManager.Instance.release(SceneObject, ReleaseDelay);
    }
}
