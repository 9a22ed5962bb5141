namespace Redoubt;

/// <summary>Lets an object that leaves the battlefield be heard to the end before it returns to the pool.</summary>
public sealed class DelayResourceRecyclingUntilAudioComplete : CompRefEnhancedBehaviour, IRecyclingDelay
{
    private readonly List<AudioSourceController> audioSourceControllers = [];

    public float DelayTimeForAudio
    {
        get
        {
            var longest = 0f;
            foreach (var controller in audioSourceControllers) longest = MathF.Max(longest, controller.RemainingPlayTime);
            // Sounds keep their pace when the battle runs faster.
            return longest * TimeManager.Instance.TimeScale;
        }
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(audioSourceControllers, includeInactive: true);
    }
}
