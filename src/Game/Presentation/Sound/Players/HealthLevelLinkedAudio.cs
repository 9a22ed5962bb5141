using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound that loops while its owner's health is low.</summary>
public sealed class HealthLevelLinkedAudio : Audio
{
    private const float LowHealthFraction = 0.25f;

    public void onHealthChange(SceneObject owner, float healthFraction)
    {
        if (healthFraction > LowHealthFraction) stop();
        else if (!IsPlaying) playRandomLooped(owner);
    }
}
