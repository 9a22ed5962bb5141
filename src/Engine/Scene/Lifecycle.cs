/*
 * Carries components through creation, enabling, first activation, per-frame calls, disabling and
 * destruction. SceneObject and Scenes call in when activity in the hierarchy changes; the subtree
 * is collected into a list before hooks run, so hooks may add or move objects meanwhile. Enabling
 * enters a component in the static hook lists that the run methods walk, and disabling takes it
 * out. First activations and deferred destruction wait in queues of their own. An exception from a
 * hook is logged and the remaining components still get their turn.
 */
namespace Redoubt.Engine;

/// <summary>Runs the hooks of a component's life in their order.</summary>
internal static class Lifecycle
{
    private static readonly HookList frame = new(c => c.onFrame(), c => c.FrameIndex, (c, i) => c.FrameIndex = i);
    private static readonly HookList afterFrame = new(c => c.onAfterFrame(), c => c.AfterFrameIndex, (c, i) => c.AfterFrameIndex = i);
    private static readonly HookList beforeDrawing =
        new(c => c.onBeforeDrawing(), c => c.BeforeDrawingIndex, (c, i) => c.BeforeDrawingIndex = i);
    private static readonly HookList physicsStep = new(step, c => c.PhysicsStepIndex, (c, i) => c.PhysicsStepIndex = i);
    private static readonly List<Component> firstActivations = [];
    private static readonly List<SceneObject> doomedObjects = [];
    /// <summary>
    /// A stack rather than one shared list, because a hook can activate or destroy other objects
    /// while an outer call is still walking its own list.
    /// </summary>
    private static readonly Stack<List<Component>> spareLists = new();

    public static void runFrameHooks() => frame.run();

    public static void runAfterFrameHooks() => afterFrame.run();

    public static void runBeforeDrawingHooks() => beforeDrawing.run();

    public static void runPhysicsStepHooks() => physicsStep.run();

    /// <summary>All created hooks of what has become active come first, then all enabled hooks.</summary>
    public static void activate(SceneObject root)
    {
        var components = borrowList();
        collect(root, components, onlyActive: true);
        activate(components);
        giveBack(components);
    }

    /// <summary>
    /// The roots share one list, so the last root's onCreated runs before the first root's
    /// onEnabled.
    /// </summary>
    public static void activate(List<SceneObject> roots)
    {
        var components = borrowList();
        for (var i = 0; i < roots.Count; i++) collect(roots[i], components, onlyActive: true);
        activate(components);
        giveBack(components);
    }

    public static void deactivate(SceneObject root)
    {
        var components = borrowList();
        // The flags of the subtree are already off by now, so collecting only active objects would
        // stop at the root and find nothing.
        collect(root, components, onlyActive: false);
        for (var i = 0; i < components.Count; i++) RoutineScheduler.stopAll(components[i]);
        // Activity is checked again for each component, since an earlier onDisabled may have
        // switched its object back on; such a component keeps running.
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsRunning && !components[i].SceneObject.ActiveInHierarchy) disable(components[i]);
        giveBack(components);
    }

    public static void create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed) return;
        // Set before the call, so a hook that reactivates its own object can't run onCreated
        // twice. A hook that throws still counts as created.
        component.IsCreated = component.IsInCreation = true;
        try
        {
            component.onCreated();
        }
        catch (Exception exception)
        {
            Log.exception(exception, component);
        }

        component.IsInCreation = false;
    }

    public static void enable(Component component)
    {
        // One that is switched off and on by its own creation hook is enabled when that has finished.
        if (component.IsRunning || component.IsInCreation || !component.IsActiveAndEnabled) return;
        // The flag and the list entries come before onEnabled, so a hook that disables its own
        // component finds everything in place for disable to undo.
        component.IsRunning = true;
        var hooks = component.Hooks;
        if (hooks.Frame) frame.add(component);
        if (hooks.AfterFrame) afterFrame.add(component);
        if (hooks.BeforeDrawing) beforeDrawing.add(component);
        if (hooks.PhysicsStep) physicsStep.add(component);
        // Disabled and enabled again before its turn, a component is still pending and is not
        // queued twice.
        if (hooks.FirstActivated && !component.IsFirstActivated && !component.IsFirstActivationPending)
        {
            component.IsFirstActivationPending = true;
            firstActivations.Add(component);
        }

        try
        {
            component.onEnabled();
        }
        catch (Exception exception)
        {
            Log.exception(exception, component);
        }
    }

    public static void disable(Component component)
    {
        if (!component.IsRunning) return;
        component.IsRunning = false;
        // A list ignores a component whose index is negative, so removal needs no look at the hook
        // flags.
        frame.remove(component);
        afterFrame.remove(component);
        beforeDrawing.remove(component);
        physicsStep.remove(component);
        try
        {
            component.onDisabled();
        }
        catch (Exception exception)
        {
            Log.exception(exception, component);
        }
    }

    public static void runFirstActivations()
    {
        // The list grows when a hook creates objects; they have their turn in the same walk.
        for (var i = 0; i < firstActivations.Count; i++)
        {
            var component = firstActivations[i];
            // Cleared before the check: a component disabled at its turn loses its place, and its
            // next enabling queues it again.
            component.IsFirstActivationPending = false;
            if (!component.IsRunning || component.IsFirstActivated) continue;
            component.IsFirstActivated = true;
            try
            {
                component.onFirstActivated();
            }
            catch (Exception exception)
            {
                Log.exception(exception, component);
            }
        }

        firstActivations.Clear();
    }

    public static void destroyLater(SceneObject sceneObject) => doomedObjects.Add(sceneObject);

    public static void runDeferredDestruction()
    {
        // The count is read anew on each pass, so objects that destruction hooks doom are
        // destroyed in this same walk.
        for (var i = 0; i < doomedObjects.Count; i++) destroyNow(doomedObjects[i]);
        doomedObjects.Clear();
    }

    public static void destroyNow(SceneObject sceneObject)
    {
        if (sceneObject.IsDestroyed || sceneObject.IsEnding) return;
        // Switching off runs onDisabled while the object can still be reached; endActivity then
        // bars any return, and onDestroyed follows.
        sceneObject.Active = false;
        // A disabled hook may have switched it on again.
        sceneObject.endActivity();
        var components = borrowList();
        collect(sceneObject, components, onlyActive: false);
        for (var i = 0; i < components.Count; i++) finish(components[i]);
        giveBack(components);
        // Detaching comes last, so onDestroyed still sees the parent, scene and children.
        sceneObject.detachDestroyed();
    }

    public static void reset()
    {
        frame.clear();
        afterFrame.clear();
        beforeDrawing.clear();
        physicsStep.clear();
        firstActivations.Clear();
        doomedObjects.Clear();
    }

    private static void activate(List<Component> components)
    {
        // Two passes: with components A and B the order is A created, B created, A enabled, B
        // enabled. Components created earlier are skipped in the first pass only.
        for (var i = 0; i < components.Count; i++) create(components[i]);
        for (var i = 0; i < components.Count; i++) enable(components[i]);
    }

    private static void step(Component component)
    {
        // What a scene load has just made sees its first steps before first activations have their turn.
        if (!component.IsFirstActivationPending) component.onPhysicsStep();
    }

    private static void finish(Component component)
    {
        if (component.IsDestroyed) return;
        // A component whose object was never active had no onCreated, so it gets no onDestroyed
        // either.
        if (component.IsCreated)
        {
            try
            {
                component.onDestroyed();
            }
            catch (Exception exception)
            {
                Log.exception(exception, component);
            }
        }

        component.IsDestroyed = true;
    }

    /// <summary>
    /// Adds an object's components before those of its children, depth first. With onlyActive an
    /// inactive object cuts off its whole branch.
    /// </summary>
    private static void collect(SceneObject sceneObject, List<Component> into, bool onlyActive)
    {
        if (onlyActive && !sceneObject.ActiveInHierarchy) return;
        into.AddRange(sceneObject.ComponentList);
        var children = sceneObject.ChildList;
        for (var i = 0; i < children.Count; i++) collect(children[i], into, onlyActive);
    }

    private static List<Component> borrowList() => spareLists.TryPop(out var list) ? list : [];

    private static void giveBack(List<Component> list)
    {
        // Emptied before it is stored, so a spare list keeps no destroyed components in memory and
        // borrowers start from zero.
        list.Clear();
        spareLists.Push(list);
    }
}
