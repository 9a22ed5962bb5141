using Redoubt.Engine;

namespace Redoubt;

/// <summary>A sound that loops while its owner's health is low.</summary>
public class HealthLevelLinkedAudio
{
    public virtual void onHealthChange(SceneObject owner, float healthFraction) { }
}
