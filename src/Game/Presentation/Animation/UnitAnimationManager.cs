using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// How the rules tell a unit's picture what to show, and hear of the start and end of its animations by their tags.
/// </summary>
public abstract partial class UnitAnimationManager : CompRefEnhancedBehaviour
{
    private AnimatorDrivenAttributes? animatorDrivenAttributes;

    /// <summary>
    /// Degrees; reading answers the direction that the picture shows now. For animators that takes an
    /// <see cref="AnimatorDrivenAttributes"/> beside this one.
    /// </summary>
    public virtual float AngleAroundLocalYAxis
    {
        get => animatorDrivenAttributes?.RotationAngle ?? field;
        set => setFloat(AnimatorParameters.angleAroundLocalYAxis, field = value);
    }

    public bool Attacking
    {
        get;
        set => setBool(AnimatorParameters.attacking, field = value);
    }

    /// <summary>An animation that does damage runs.</summary>
    public virtual bool InflictingDamage
    {
        get;
        set => setBool(AnimatorParameters.inflictingDamage, field = value);
    }

    public virtual bool IsDying
    {
        get;
        set => setBool(AnimatorParameters.dying, field = value);
    }

    public virtual bool IsHatching
    {
        get;
        set => setBool(AnimatorParameters.hatching, field = value);
    }

    public virtual bool IsSpawning
    {
        get;
        set => setBool(AnimatorParameters.spawning, field = value);
    }

    /// <summary>World units a second.</summary>
    public virtual float Speed
    {
        get;
        set => setFloat(AnimatorParameters.speed, field = value);
    }

    public bool ApproachingDestination
    {
        get;
        set => setBool(AnimatorParameters.approachingDestination, field = value);
    }

    public float HealthFraction
    {
        get;
        set => setFloat(AnimatorParameters.healthFraction, field = value);
    }

    /// <summary>Holds a rising wall short of its full height. Told while inactive, it counts from the next activation.</summary>
    public bool IsBlocked
    {
        get;
        set
        {
            field = value;
            if (IsActiveAndEnabled) setBool(AnimatorParameters.isBlocked, value);
        }
    }

    public Callback OnBecameVisibleCallback { get; } = new();

    public Callback OnBecameInvisibleCallback { get; } = new();

    public virtual void upgradeRequested() => setTrigger(AnimatorParameters.upgradeRequested);

    public virtual void upgradeBeingInstalled() => setTrigger(AnimatorParameters.upgradeBeingInstalled);

    /// <summary>A platform lowers and raises for a sale as it does for an upgrade.</summary>
    public virtual void unitBeingSold() => setTrigger(AnimatorParameters.upgradeBeingInstalled);

    /// <summary>An event whose meaning is up to the unit's animation.</summary>
    public virtual void triggerEvent1() => setTrigger(AnimatorParameters.triggerEvent1);

    /// <summary>Back to how the animation began.</summary>
    public virtual void reset() { }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        reset();
    }

    public override void onRelease()
    {
        base.onRelease();
        if (InflictingDamage) InflictingDamage = false;
        if (Attacking) Attacking = false;
        if (IsDying) IsDying = false;
        IsBlocked = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        animatorDrivenAttributes = getComponent<AnimatorDrivenAttributes>();
        var renderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: false);
        if (renderer is null || renderer.SceneObject == SceneObject) return;
        renderer.SceneObject.getOrCreateComponent<VisibilityChangeRedirector>().OnVisibilityChangeCallback.add(onVisibilityChange);
    }

    protected override void onEnabled()
    {
        if (IsBlocked) setBool(AnimatorParameters.isBlocked, true);
    }

    protected override void onBecameVisible()
    {
        if (!IsInCacheOrIsBeingPreparedForCached) onVisibilityChange(true);
    }

    protected override void onBecameInvisible()
    {
        if (!IsInCacheOrIsBeingPreparedForCached) onVisibilityChange(false);
    }

    protected virtual void setFloat(int parameterId, float value) { }

    protected virtual void setBool(int parameterId, bool value) => invokeBoolChangeCallbacks(parameterId, value);

    protected virtual void setTrigger(int parameterId) { }

    private void onVisibilityChange(bool isVisible) => (isVisible ? OnBecameVisibleCallback : OnBecameInvisibleCallback).invoke();
}
