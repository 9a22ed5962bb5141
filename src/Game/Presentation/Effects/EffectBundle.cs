using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Effects that are applied to an object together: all on its own object and its active descendants. Taken from the pool
/// for each use.
/// </summary>
public class EffectBundle : CompRefEnhancedBehaviour
{
    private readonly List<IEffect> effects = [];
    private readonly List<IEffect> runningEffects = [];
    private readonly List<IEffect> effectsToEnableOnRelease = [];
    private readonly Action<IEffect> onEffectCompleteAction;
    private readonly Action releaseAction;
    private InstanceSerialisationIdentifier? carrier;
    private int applications;

    public EffectBundle()
    {
        onEffectCompleteAction = onEffectComplete;
        releaseAction = () =>
        {
            if (!IsInCacheOrIsBeingPreparedForCached) ResourceManager.Instance.release(SceneObject);
        };
    }

    /// <summary>
    /// Called when all effects are done, then forgotten. Add handlers before <see cref="apply"/>, as that may be inside it.
    /// </summary>
    public Callback<EffectBundle> OnAllEffectsCompleteOneTimeCallback { get; } = new();

    public bool AutomaticallyReleaseOnCompletion { get; private set; }

    public SceneObject? SceneObjectToApplyEffectTo { get; private set; }

    /// <summary>With <paramref name="automaticallyReleaseOnCompletion"/> the bundle returns to the pool by itself.</summary>
    public void apply(SceneObject target, bool automaticallyReleaseOnCompletion)
    {
        forgetRunningEffects();
        var application = ++applications;
        AutomaticallyReleaseOnCompletion = automaticallyReleaseOnCompletion;
        SceneObjectToApplyEffectTo = target;
        leaveCarrier();
        // What sits on a unit must not go to the pool with it, nor show up in the unit's next life.
        if (SceneObject.isBelow(target)) carrier = target.getComponent<InstanceSerialisationIdentifier>();
        carrier?.OnReleaseCallback.add(releaseAction);
        // All count before the first one starts: it may be done at once.
        foreach (var effect in effects)
            if (effect.Enabled) runningEffects.Add(effect);
        if (runningEffects.Count == 0)
        {
            onAllEffectsComplete();
            return;
        }

        foreach (var effect in effects)
        {
            if (!runningEffects.Contains(effect)) continue;
            effect.OnCompleteCallback.add(onEffectCompleteAction);
            if (effect.Enabled) effect.apply(target);
            else onEffectComplete(effect);
            if (application != applications) return;
        }
    }

    /// <summary>Leaves out all effects of a kind in the next use.</summary>
    public void disableEffects<T>() where T : class, IEffect
    {
        foreach (var effect in effects)
        {
            if (effect is not T { Enabled: true }) continue;
            effect.Enabled = false;
            effectsToEnableOnRelease.Add(effect);
        }
    }

    public override void onRelease()
    {
        base.onRelease();
        applications++;
        forgetRunningEffects();
        leaveCarrier();
        OnAllEffectsCompleteOneTimeCallback.clear();
        SceneObjectToApplyEffectTo = null;
        foreach (var effect in effectsToEnableOnRelease) effect.Enabled = true;
        effectsToEnableOnRelease.Clear();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(effects, includeInactive: false);
    }

    private void onEffectComplete(IEffect effect)
    {
        // An effect counts once for each application, however often it reports.
        if (!runningEffects.Remove(effect)) return;
        effect.OnCompleteCallback.remove(onEffectCompleteAction);
        // Switched off with the whole bundle, the effects don't end: they are gone.
        if (runningEffects.Count == 0 && SceneObject.ActiveInHierarchy) onAllEffectsComplete();
    }

    private void onAllEffectsComplete()
    {
        // The handlers may release the bundle, and the pool may hand it out again at once.
        var application = applications;
        OnAllEffectsCompleteOneTimeCallback.invokeOnce(this);
        if (AutomaticallyReleaseOnCompletion && application == applications) ResourceManager.Instance.release(SceneObject);
    }

    private void leaveCarrier()
    {
        carrier?.OnReleaseCallback.remove(releaseAction);
        carrier = null;
    }

    private void forgetRunningEffects()
    {
        foreach (var effect in runningEffects) effect.OnCompleteCallback.remove(onEffectCompleteAction);
        runningEffects.Clear();
    }
}
