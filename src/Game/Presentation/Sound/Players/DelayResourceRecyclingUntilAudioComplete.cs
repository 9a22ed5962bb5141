namespace Redoubt;

/// <summary>Lets an object that leaves the battlefield be heard to the end before it returns to the pool.</summary>
public sealed class DelayResourceRecyclingUntilAudioComplete : EnhancedBehaviour, IRecyclingDelay
{
    private readonly List<AudioSourceController> audioSourceControllers = [];

    /// <summary>What loops would never let it go.</summary>
    public float DelayTimeForAudio
    {
        get
        {
            var longest = 0f;
            foreach (var controller in audioSourceControllers) longest = MathF.Max(longest, controller.RemainingPlayTimeOfOnce);
            return longest;
        }
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(audioSourceControllers, includeInactive: true);
    }
}
