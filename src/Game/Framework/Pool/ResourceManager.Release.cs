using Redoubt.Engine;

namespace Redoubt;

public sealed partial class ResourceManager
{
    // Releases wait in these lists, not in routines of their own, since a routine costs garbage.
    private readonly List<Parking> parkings = [];
    private readonly List<DelayedRelease> delayedReleases = [];

    private readonly record struct Parking(InstanceSerialisationIdentifier Identity, int Step);

    private readonly record struct DelayedRelease(
        SceneObject Instance, InstanceSerialisationIdentifier? Identity, int Generation, double Due);

    /// <summary>
    /// Returns the object to the pool. Its components hear of it at once; it is deactivated and parked after the next
    /// physics step, so that those who were in touch with it see it leave. An object without a template is destroyed.
    /// </summary>
    public void release(SceneObject? instance)
    {
        if (IsDestroyed || !instance.exists() || !SceneObject.Active) return;
        if (instance.getComponent<InstanceSerialisationIdentifier>() is not { } identity)
        {
            instance.destroy();
            return;
        }

        if (identity.IsPreparingForCache)
        {
            logError($"Should not be releasing [{instance.Name}].  Already being prepared for cache");
            return;
        }

        unfold(identity);
        var isInPlay = instance.ActiveInHierarchy;
        // One that only its holder has put to sleep has been in use as well.
        if (instance.Active) identity.prepareForCache();
        if (!isInPlay) instance.Active = false; // Else leaving an inactive parent would wake it.
        instance.Transform.Position = FreeResourceParentTransform.Position;
        instance.setParent(null);
        if (isInPlay && Time.TimeScale > 0)
        {
            parkings.Add(new(identity, Time.AwaitedPhysicsStep));
            return;
        }

        park(identity);
    }

    /// <summary>Releases the object after scaled seconds, unless it has been released meanwhile.</summary>
    public void release(SceneObject? instance, float seconds)
    {
        if (!instance.exists()) return;
        var identity = instance.getComponent<InstanceSerialisationIdentifier>();
        if (identity is { IsPreparingForCache: true }) return;
        if (seconds > 0) delayedReleases.Add(new(instance, identity, identity?.Generation ?? 0, Time.Scaled + seconds));
        else if (identity is not { IsInCache: true }) release(instance);
    }

    /// <summary>
    /// Makes instances in advance, so that a battle need not create them when it asks for many at once. Nothing of this
    /// counts as a use: the first one is like that of a new instance.
    /// </summary>
    public void prepare(Template template, int count)
    {
        if (IsDestroyed || !SceneObject.Active) return;
        for (var i = 0; i < count; i++)
        {
            var instance = template.create();
            instance.Transform.Position = FreeResourceParentTransform.Position;
            warmUp(instance);
        }
    }

    protected override void onRegistered()
    {
        if (FreeResourceParentTransform is null)
        {
            Log.warning(formatLogMessage(
                $"No special free resource parent object defined, will parent freed resources to [{Name}]"));
            FreeResourceParentTransform = Transform;
            return;
        }

        foreach (var instance in FreeResourceParentTransform.SceneObject.Children.ToArray()) warmUp(instance);
    }

    protected override void onEnabled()
    {
        startRoutine(parkAfterSteps());
        startRoutine(releaseWhenDue());
    }

    protected override void onDisabled()
    {
        parkings.Clear();
        delayedReleases.Clear();
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        foreach (var parked in cachedTemplateInstances.Values)
            foreach (var instance in parked) instance.destroy();
        cachedTemplateInstances.Clear();
    }

    private IEnumerator<Wait?> parkAfterSteps()
    {
        while (true)
        {
            yield return Yielders.FixedStep;
            var count = parkings.Count;
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var parking = parkings[i];
                if (parking.Step > Time.PhysicsStepNumber) parkings[kept++] = parking;
                else if (parking.Identity.exists()) park(parking.Identity);
            }

            parkings.RemoveRange(kept, count - kept);
        }
    }

    private IEnumerator<Wait?> releaseWhenDue()
    {
        while (true)
        {
            yield return null;
            var count = delayedReleases.Count;
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var delayed = delayedReleases[i];
                if (delayed.Due > Time.Scaled) delayedReleases[kept++] = delayed;
                else finish(delayed);
            }

            delayedReleases.RemoveRange(kept, count - kept);
        }
    }

    private void finish(DelayedRelease delayed)
    {
        // Released or even reused meanwhile: the request was for the earlier use only.
        if (delayed.Identity is { } identity
            && (identity.IsInCacheOrIsBeingPreparedForCached || identity.Generation != delayed.Generation)) return;
        release(delayed.Instance);
    }

    /// <summary>Menus close by shrinking to nothing; the next use must be seen again.</summary>
    private static void unfold(InstanceSerialisationIdentifier identity)
    {
        var transform = identity.Transform;
        var size = transform.LocalScale;
        if (size.X * size.Y * size.Z == 0) transform.LocalScale = identity.Template.Prototype.Transform.LocalScale;
    }

    private void park(InstanceSerialisationIdentifier identity)
    {
        var instance = identity.SceneObject;
        instance.Active = false;
        if (identity.IsInCache)
        {
            logError($"Adding to cache, but already marked as in cache [{identity}]");
            return;
        }

        if (!cachedTemplateInstances.TryGetValue(identity.Template, out var parked))
            cachedTemplateInstances[identity.Template] = parked = new();
        parked.Push(instance);
        identity.enterCache();
    }

    /// <summary>Runs the creation of an instance made in advance, then parks it.</summary>
    private void warmUp(SceneObject instance)
    {
        var components = new List<EnhancedBehaviour>();
        instance.getComponentsInChildren(components, includeInactive: true);
        instance.Active = false;
        foreach (var component in components) component.IsProcessingPreCacheWarmUp = true;
        instance.Active = true;
        instance.Active = false;
        foreach (var component in components) component.IsProcessingPreCacheWarmUp = false;
        instance.getComponent<InstanceSerialisationIdentifier>()?.IsUnused = true;
        release(instance);
    }
}
