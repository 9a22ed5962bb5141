namespace Redoubt;

/// <summary>Sounds once each time that the target's health falls through a level.</summary>
public sealed class HealthLevelTriggeredAudio : EnhancedBehaviour
{
    public float playBelowHealthFraction = 0.25f;
    public Audio? audioToPlay;

    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<AttackableTarget>().registerOnHealthFractionChangedCallback(onHealthChange);
    }

    private void onHealthChange(float oldFraction, float newFraction)
    {
        if (oldFraction >= playBelowHealthFraction && newFraction < playBelowHealthFraction) audioToPlay?.playRandom(SceneObject);
    }
}
