namespace Redoubt;

/// <summary>A fire that burns on the ground for a few seconds.</summary>
public sealed class FlameGroundBurn : BurnVolume
{
    /// <summary>Seconds.</summary>
    public float lifeTime = 4;

    protected override void onEnabled()
    {
        base.onEnabled();
        if (IsInCacheOrIsBeingPreparedForCached) return;
        ResourceManager.Instance.release(SceneObject, lifeTime);
        if (flameParticleTemplate is not null) ResourceManager.Instance.loadInstance(flameParticleTemplate, Position);
        leaveScorchMark(Position);
    }
}
