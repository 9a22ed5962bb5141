namespace Redoubt;

/// <summary>Like <see cref="DestroyByMissionMode"/>, for what belongs to the pool.</summary>
public sealed class ReleaseToCacheByMissionMode : InjectableEnhancedBehaviour
{
    private const float ReleaseDelay = 0.5f;

    [InjectManager] private DifficultyManager difficultyManager = null!;
    [InjectManager] private ResourceManager resourceManager = null!;

    public MissionMode missionModes;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if ((missionModes & difficultyManager.MissionMode) != 0) resourceManager.release(SceneObject, ReleaseDelay);
    }
}
