namespace Redoubt;

/// <summary>Takes its object out of the level in the modes that don't want it.</summary>
public sealed class DestroyByMissionMode : EnhancedBehaviour
{
    public MissionMode missionModes;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if ((missionModes & DifficultyManager.Instance.MissionMode) != 0) SceneObject.destroy();
    }
}
