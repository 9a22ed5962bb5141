using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound that loops while its owner's health is low.</summary>
public sealed class HealthLevelLinkedAudio : Audio
{
    public float lowHealthFraction = 0.25f;

    public void onHealthChange(SceneObject owner, float healthFraction)
    {
        if (healthFraction > lowHealthFraction) stop();
        else if (!IsPlaying) playRandomLooped(owner);
    }
}
