namespace Redoubt;

/// <summary>Takes its object out of the level in the modes that don't want it.</summary>
public sealed class DestroyByMissionMode : InjectableEnhancedBehaviour
{
    [InjectManager] private DifficultyManager difficultyManager = null!;

    public MissionMode missionModes;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if ((missionModes & difficultyManager.MissionMode) != 0) SceneObject.destroy();
    }
}
