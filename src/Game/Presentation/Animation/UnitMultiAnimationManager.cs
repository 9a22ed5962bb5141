/*
 * Passes the parameters that the base class sets to a list of animators collected once, at
 * creation. The list includes inactive animators, but the setters skip those and keep no record of
 * what was skipped. A reset rebinds every animator in the list, active or not.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows a unit by all animators on it and below it. Those that are inactive miss what is told meanwhile.</summary>
public class UnitMultiAnimationManager : UnitAnimationManager
{
    private readonly List<Animator> animators = [];

    public override void reset()
    {
        base.reset();
        foreach (var animator in animators) animator.rebind();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(animators, includeInactive: true);
    }

    protected override void setFloat(int parameterId, float value)
    {
        foreach (var animator in animators)
        {
            if (!animator.IsActiveAndEnabled) continue;
            // The angle reaches an animator twice: as its Angle property and as an ordinary float
            // parameter.
            if (parameterId == AnimatorParameters.angleAroundLocalYAxis) animator.Angle = value;
            animator.setFloat(parameterId, value);
        }
    }

    protected override void setBool(int parameterId, bool value)
    {
        foreach (var animator in animators)
            if (animator.IsActiveAndEnabled) animator.setBool(parameterId, value);
        // Notifies the parameter's listeners once per call, however many animators took the value,
        // even none.
        base.setBool(parameterId, value);
    }

    protected override void setTrigger(int parameterId)
    {
        foreach (var animator in animators)
            if (animator.IsActiveAndEnabled) animator.setTrigger(parameterId);
    }
}
