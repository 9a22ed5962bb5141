/*
 * Listens to the target on its own object and compares the health before and after each change.
 */
namespace Redoubt;

/// <summary>Sounds once each time that the target's health falls through a level.</summary>
public sealed class HealthLevelTriggeredAudio : EnhancedBehaviour
{
    private const float PlayBelowHealthFraction = 0.25f;

    public Audio? audioToPlay;

    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<AttackableTarget>().OnHealthFractionChangedCallback.add(onHealthChange);
    }

    private void onHealthChange(float oldFraction, float newFraction)
    {
        // From 0.3 to 0.2 it sounds, from 0.2 to 0.1 it doesn't; health must first return to 0.25
        // or more.
        if (oldFraction >= PlayBelowHealthFraction && newFraction < PlayBelowHealthFraction) audioToPlay?.playRandom(SceneObject);
    }
}
