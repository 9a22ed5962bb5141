/*
 * Forwards the base class's parameters to a single animator, looked up at creation unless one was
 * set before. If none is found an error is logged, and floats, triggers and rebinds are then
 * dropped silently.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows a unit by one animator.</summary>
public sealed class UnitSingleAnimationManager : UnitAnimationManager
{
    /// <summary>The first one on the object or below it unless set.</summary>
    public Animator? Animator { get; set; }

    public override void reset()
    {
        base.reset();
        Animator?.rebind();
    }

    protected override void onCreated()
    {
        base.onCreated();
        // Inactive objects are not searched, so an animator on one has to be assigned beforehand.
        Animator ??= SceneObject.getComponentInChildren<Animator>(includeInactive: false);
        if (Animator is null) logError("Animator cannot be null");
    }

    protected override void setFloat(int parameterId, float value)
    {
        if (parameterId == AnimatorParameters.angleAroundLocalYAxis) Animator?.Angle = value;
        Animator?.setFloat(parameterId, value);
    }

    protected override void setBool(int parameterId, bool value)
    {
        Animator?.setBool(parameterId, value);
        // Listeners hear of the change after the animator has it, and also when there is no
        // animator.
        base.setBool(parameterId, value);
    }

    protected override void setTrigger(int parameterId) => Animator?.setTrigger(parameterId);
}
