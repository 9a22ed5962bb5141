/*
 * Pins down the order in which components get their hooks, across frames, scene loads, switching,
 * destruction and faults. Probes write the name of each hook into one shared list, with a label in
 * front when several take part, and tests compare the whole string, so a missing, extra or
 * misplaced call fails. Optional actions let a test change the world from inside a hook. Within a
 * frame come first activations, the frame hooks, the after-frame hooks, and last the pending
 * destructions and scene loads.
 */
namespace Redoubt.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    /// <summary>
    /// Each hook writes its event before it runs its action, so whatever the action causes appears
    /// after it in the list.
    /// </summary>
    private class Probe : Component
    {
        public List<string> Events = [];
        public string Label = "";
        public Action? WhenCreated;
        public Action? WhenDisabled;
        public Action? WhenDestroyed;
        public Action? InFrame;

        protected internal override void onCreated()
        {
            Events.Add(Label + "created");
            WhenCreated?.Invoke();
        }

        protected internal override void onEnabled() => Events.Add(Label + "enabled");

        protected internal override void onFirstActivated() => Events.Add(Label + "first");

        protected internal override void onFrame()
        {
            Events.Add(Label + "frame");
            InFrame?.Invoke();
        }

        protected internal override void onAfterFrame() => Events.Add(Label + "after");

        protected internal override void onDisabled()
        {
            Events.Add(Label + "disabled");
            WhenDisabled?.Invoke();
        }

        protected internal override void onDestroyed()
        {
            Events.Add(Label + "destroyed");
            WhenDestroyed?.Invoke();
        }
    }

    /// <summary>
    /// Kept apart from Probe, so that tests of frame hooks are not filled with physics steps.
    /// </summary>
    private sealed class StepProbe : Component
    {
        public List<string> Events = [];

        protected internal override void onFirstActivated() => Events.Add("first");

        protected internal override void onPhysicsStep() => Events.Add("step");
    }

    /// <summary>
    /// The settings are made inside add, before onCreated runs; otherwise "created" would lack its
    /// label and WhenCreated would come too late.
    /// </summary>
    private Probe probe(SceneObject on, string label = "", Action<Probe>? configure = null) => on.add<Probe>(p =>
    {
        p.Events = Events;
        p.Label = label;
        configure?.Invoke(p);
    });

    [Fact]
    public void aLifeRunsItsHooksInOrder()
    {
        var thing = new SceneObject("thing");
        var life = probe(thing);
        Assert.Equal("created enabled", takeEvents());
        runFrames();
        Assert.Equal("first frame after", takeEvents());
        thing.Active = false;
        thing.Active = true;
        runFrames();
        // "first" does not come again: switching off and on repeats only the disabled and enabled
        // hooks.
        Assert.Equal("disabled enabled frame after", takeEvents());
        thing.destroy();
        // destroy() only marks the object. It lives through one more full frame and goes after the
        // after-frame hooks.
        Assert.True(thing.exists());
        runFrames();
        Assert.Equal("frame after disabled destroyed", takeEvents());
        // The cast checks that the answer does not depend on the static type of the reference.
        Assert.False(thing.exists() || life.exists() || ((object)life).exists());
    }

    [Fact]
    public void disabledComponentsAreCreatedButWaitForTheRest()
    {
        // A disabled component on an active object is created at once, but "enabled" and "first"
        // wait until it is switched on.
        var life = probe(new SceneObject("thing"), configure: p => p.Enabled = false);
        runFrames();
        Assert.Equal("created", takeEvents());
        life.Enabled = true;
        runFrames();
        Assert.Equal("enabled first frame after", takeEvents());
    }

    [Fact]
    public void aSceneCreatesEverythingBeforeItEnablesAnything()
    {
        Scenes.define("old", () => probe(new SceneObject("old"), "old-"));
        Scenes.define("level", () =>
        {
            var parent = new SceneObject("parent");
            probe(parent, "a-");
            probe(new SceneObject("child", parent), "b-");
            var sleeper = new SceneObject("sleeper");
            // Switches its object off during creation, so "c-enabled" must not follow: enabling
            // begins only when the whole scene has been created.
            probe(sleeper, "c-", p => p.WhenCreated = () => sleeper.Active = false);
        });
        Scenes.load("old");
        // This frame only loads "old", at its end. The first activation therefore falls in the
        // next frame, before "level" replaces it.
        runFrames();
        takeEvents();
        var loading = Scenes.load("level");
        runFrames();
        Assert.True(loading.IsDone);
        Assert.Equal("old-first old-frame old-after old-disabled old-destroyed a-created b-created c-created a-enabled b-enabled",
            takeEvents());
        Assert.Equal("level", Scenes.Active.Name);
    }

    [Fact]
    public void objectsMadeInMidFrameAreFirstActivatedBeforeItsAfterFrameHooks()
    {
        var made = false;
        probe(new SceneObject("maker"), "m-", p => p.InFrame = () =>
        {
            if (made) return;
            made = true;
            probe(new SceneObject("made"), "n-");
        });
        runFrames();
        // The new object gets its first activation and its after-frame hook in this frame, but no
        // frame hook until the next.
        Assert.Equal("m-created m-enabled m-first m-frame n-created n-enabled n-first m-after n-after", takeEvents());
    }

    [Fact]
    public void newComponentsWaitForTheNextWalk()
    {
        var made = false;
        probe(new SceneObject("maker"), "m-", p => p.InFrame = () =>
        {
            if (made) return;
            made = true;
            probe(new SceneObject("new"), "n-");
            // Drops what was written so far, including creation and enabling, so that the next
            // string starts with the first activation.
            takeEvents();
        });
        runFrames();
        Assert.Equal("n-first m-after n-after", takeEvents());
        runFrames();
        Assert.Equal("m-frame n-frame m-after n-after", takeEvents());
    }

    [Fact]
    public void stepsOfANewSceneBeginAfterFirstActivation()
    {
        Scenes.define("level", () => new SceneObject("thing").add<StepProbe>(p => p.Events = Events));
        Scenes.load("level");
        // The first frame loads the scene, the second activates the object, and only the third
        // brings a step.
        runFrames(3);
        Assert.Equal("first step", takeEvents());
    }

    [Fact]
    public void whatIsSwitchedDuringCreationIsEnabledAfterItOrNotAtAll()
    {
        var thing = new SceneObject("thing");
        // Switching during creation causes no hooks on the spot. What counts is the state when
        // creation ends: still on, so "a-enabled" follows "done".
        probe(thing, "a-", p => p.WhenCreated = () =>
        {
            p.Enabled = false;
            p.Enabled = true;
            thing.Active = false;
            thing.Active = true;
            Events.Add("done");
        });
        probe(thing, "b-", p => p.WhenCreated = () => p.Enabled = false);
        // Destroys the whole object while its third component is being created. Only "a-" was ever
        // enabled, so only it gets "disabled", yet all three get "destroyed".
        probe(thing, "c-", p => p.WhenCreated = thing.destroyImmediately);
        runFrames();
        Assert.Equal("a-created done a-enabled b-created c-created a-disabled a-destroyed b-destroyed c-destroyed", takeEvents());
    }

    [Fact]
    public void aChildThatIsBuiltInactiveStaysSo()
    {
        // The child is set up before any hook runs. Since it is inactive by then, even "created"
        // waits until it is switched on, unlike for a disabled component.
        var child = new SceneObject("parent").addChild("child", c =>
        {
            probe(c);
            c.Active = false;
        });
        Assert.Equal("", takeEvents());
        child.Active = true;
        Assert.Equal("created enabled", takeEvents());
    }

    [Fact]
    public void destroyingIsFinalWhateverItsHooksDo()
    {
        var thing = new SceneObject("thing");
        // Tries to revive the object while it is being destroyed; if that worked, the later frame
        // would bring more events.
        probe(thing, configure: p => p.WhenDisabled = () => thing.Active = true);
        thing.destroy();
        runFrames();
        takeEvents();
        runFrames();
        Assert.Equal("", takeEvents());
        Assert.False(thing.Transform.exists());

        // The hook makes a new object while its scene is being taken down. No "late-" event may
        // appear, so nothing of the old scene leaks into the new one.
        Scenes.define("old", () =>
            probe(new SceneObject("maker"), configure: p => p.WhenDestroyed = () => probe(new SceneObject("late"), "late-")));
        Scenes.define("new", () => { });
        Scenes.load("old");
        // Both loads are waiting at once. "old" is built and then replaced before it sees a frame,
        // hence no "first" or "frame" below.
        Scenes.load("new");
        runFrames(2);
        Assert.Equal("created enabled disabled destroyed", takeEvents());
    }

    [Fact]
    public void aFaultInOneHookIsLoggedAndTheOthersGoOn()
    {
        probe(new SceneObject("faulty"), configure: p => p.InFrame = () => throw new InvalidOperationException("boom"));
        probe(new SceneObject("sound"), "s-");
        takeEvents();
        runFrames();
        // The faulty component throws in its frame hook and still gets its after-frame hook, as
        // does its neighbour.
        Assert.Equal("first s-first frame s-frame after s-after", takeEvents());
        Assert.Contains(Logged, line => line.Contains("faulty - Probe[") && line.Contains("boom"));
    }

    [Fact]
    public void removingDuringTheWalkSkipsNobodyElse()
    {
        SceneObject victim = null!;
        // The victim is assigned only below, which works because the action does not run before
        // the first frame.
        probe(new SceneObject("killer"), "k-", p => p.InFrame = () => victim.Active = false);
        victim = new SceneObject("victim");
        probe(victim, "v-");
        probe(new SceneObject("last"), "l-");
        takeEvents();
        runFrames();
        // The victim is switched off before its turn and gets neither "frame" nor "after", while
        // "l-" behind it must not be skipped.
        Assert.Equal("k-first v-first l-first k-frame v-disabled l-frame k-after l-after", takeEvents());
    }

    [Fact]
    public void whatALevelMakesOutlivesTheScreenThatLayOverIt()
    {
        SceneObject made = null!;
        Scenes.define("screen", () => { });
        // The assignment makes the object only once, in the first frame hook, while both scenes
        // are loaded. It must not go when the screen does.
        Scenes.define("level", () => probe(new SceneObject("maker"), configure: p => p.InFrame = () => made ??= new("made")));
        Scenes.load("screen");
        Scenes.loadAdditive("level");
        runFrames(2);
        Scenes.unload("screen");
        runFrames();
        Assert.True(made.exists());
    }

    [Fact]
    public void permanentObjectsOutliveASceneLoad()
    {
        SceneObject keeper = null!, other = null!;
        Scenes.define("a", () =>
        {
            other = new SceneObject("other");
            keeper = new SceneObject("keeper", other);
            probe(keeper);
            // The keeper is a child of an ordinary object. Becoming permanent has to free it from
            // that parent, or it would be destroyed along with it.
            Scenes.makePermanent(keeper);
        });
        Scenes.define("b", () => { });
        Scenes.load("a");
        runFrames();
        Scenes.load("b");
        runFrames(2);
        Assert.True(keeper.exists() && keeper.ActiveInHierarchy);
        Assert.False(other.exists());
        // Shutting down ends permanent objects too, with their usual last hooks.
        GameLoop.shutDown();
        Assert.EndsWith("disabled destroyed", takeEvents());
    }

    [Fact]
    public void aDestroyedHookCanNeitherReviveNorDestroyAgain()
    {
        var thing = new SceneObject("thing");
        probe(thing, configure: p => p.WhenDestroyed = () =>
        {
            thing.Active = false;
            thing.Active = true;
            // The limit stops an endless recursion if destroying ever ran the hooks again; the
            // test would then fail on the string instead of overflowing the stack.
            if (Events.Count < 20) thing.destroyImmediately();
        });
        thing.destroyImmediately();
        runFrames();
        Assert.Equal("created enabled disabled destroyed", takeEvents());

        // A destroyed object must not be taken into a scene by this call.
        Scenes.makePermanent(thing);
        Assert.Null(thing.Scene);
    }
}
