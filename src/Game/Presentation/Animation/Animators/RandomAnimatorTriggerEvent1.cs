using Redoubt.Engine;

namespace Redoubt;

/// <summary>Now and then sets an animator off, such as for an idle gesture.</summary>
public sealed class RandomAnimatorTriggerEvent1 : EnhancedBehaviour
{
    /// <summary>Seconds from one to the next.</summary>
    public Range eventTriggerPeriod;

    private Animator? animator;
    private float secondsLeft;

    protected override void onCreated()
    {
        base.onCreated();
        animator = SceneObject.getComponentInChildren<Animator>(includeInactive: false);
    }

    protected override void onEnabled() => secondsLeft = eventTriggerPeriod.RandomForLooks;

    protected override void onFrame()
    {
        secondsLeft -= TimeManager.DeltaTime;
        if (secondsLeft > 0) return;
        animator?.setTrigger(AnimatorParameters.triggerEvent1);
        secondsLeft = eventTriggerPeriod.RandomForLooks;
    }
}
