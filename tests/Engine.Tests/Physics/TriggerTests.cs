/*
 * Pins down which trigger events are reported, to whom, in what order and in which step. Each test
 * starts with a large trigger called range at 0 and a small walker at 20, out of its reach. Their
 * probes write into one shared list, "a+b" when a hears that b entered and "a-b" when it left, and
 * next() runs a frame and takes what was written. Changes made between steps or inside handlers
 * must show up in the following step.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public sealed class TriggerTests : EngineTest
{
    /// <summary>
    /// A layer without partners: whatever moves to it parts from everything.
    /// </summary>
    private const int Nowhere = 5;

    private readonly SceneObject range;
    private readonly SceneObject walker;

    public TriggerTests()
    {
        // Must come before a test moves something to the layer; the 0 is an empty set of partners,
        // not layer 0.
        Layers.setPartners(Nowhere, 0);
        range = sphere("range", 0, isTrigger: true, radius: 5);
        walker = sphere("walker", 20);
    }

    private sealed class Probe : Component
    {
        /// <summary>
        /// Replaced by the list of the test, so that events of different probes keep their common
        /// order.
        /// </summary>
        public List<string> Events = [];
        public Action<Collider>? WhenEntered;
        public Action<Collider>? WhenLeft;

        protected internal override void onTriggerEnter(Collider other)
        {
            Events.Add($"{Name}+{other.Name}");
            // Runs after the entry is written down, so the event is on record even if the action
            // throws.
            WhenEntered?.Invoke(other);
        }

        protected internal override void onTriggerExit(Collider other)
        {
            Events.Add($"{Name}-{other.Name}");
            WhenLeft?.Invoke(other);
        }
    }

    private SceneObject sphere(string name, float x, bool isTrigger = false, float radius = 0.5f)
    {
        var thing = new SceneObject(name);
        place(thing, x);
        thing.add<SphereCollider>(c => (c.IsTrigger, c.Radius) = (isTrigger, radius));
        // The list is handed over inside add, before the probe can receive an event.
        thing.add<Probe>(p => p.Events = Events);
        return thing;
    }

    private static void place(SceneObject thing, float x) => thing.Transform.Position = new Vector3(x, 0, 0);

    private static SphereCollider colliderOf(SceneObject thing) => thing.getComponent<SphereCollider>()!;

    private static Probe probeOf(SceneObject thing) => thing.getComponent<Probe>()!;

    private string next()
    {
        runFrames();
        return takeEvents();
    }

    /// <summary>
    /// Needs the walker outside the range. At 3 it is well within 5 + 0.5, and both partners must
    /// hear of it, the one made earlier first.
    /// </summary>
    private void enter()
    {
        place(walker, 3);
        Assert.Equal("range+walker walker+range", next());
    }

    [Fact]
    public void bothPartnersHearOfEveryEntryAndExitOnce()
    {
        Assert.Equal("", next());
        enter();
        place(walker, 4);
        Assert.Equal("", next());
        // The distance grows to 9, beyond 5.5, although this time the trigger moved and not the
        // walker.
        place(range, -5);
        Assert.Equal("range-walker walker-range", next());
        // 9 + 0.5 reaches across the distance of 9 again.
        colliderOf(range).Radius = 9;
        Assert.Equal("range+walker walker+range", next());
        // Scale counts too: half of 9 is 4.5, and with 0.5 added that is too short for 9.
        range.Transform.LocalScale = new Vector3(0.5f);
        Assert.Equal("range-walker walker-range", next());
    }

    /// <summary>
    /// Each row holds a name, a way to part, the exits expected and a way back. After a change of
    /// layer or matrix both colliders are still active and both hear; a walker that is inactive,
    /// disabled or destroyed hears nothing, only the range does.
    /// </summary>
    public static TheoryData<string, Action<SceneObject>, string, Action<SceneObject>> WaysToPart => new()
    {
        { "layer", thing => thing.Layer = Nowhere, "range-walker walker-range", thing => thing.Layer = 0 },
        { "matrix", thing => Layers.setCollide(0, 0, false), "range-walker walker-range", thing => Layers.setCollide(0, 0, true) },
        { "inactive", thing => thing.Active = false, "range-walker", thing => thing.Active = true },
        { "disabled", thing => colliderOf(thing).Enabled = false, "range-walker", thing => colliderOf(thing).Enabled = true },
        { "destroyed", thing => thing.destroyImmediately(), "range-walker", _ => { } },
    };

    [Theory]
    [MemberData(nameof(WaysToPart))]
    public void whoeverIsStillThereHearsOfAParting(string how, Action<SceneObject> part, string exits, Action<SceneObject> rejoin)
    {
        enter();
        part(walker);
        // Parting reports nothing by itself; the exit waits for the next step.
        Assert.Equal("", takeEvents());
        Assert.Equal(exits, next());
        rejoin(walker);
        Assert.Equal(how == "destroyed" ? "" : "range+walker walker+range", next());
    }

    [Fact]
    public void aWalkerThatIsReusedBetweenTwoStepsLeavesBeforeItEntersAgain()
    {
        enter();
        walker.Active = false;
        walker.Active = true;
        var other = sphere("other", 2);
        place(other, 2);
        // The overlap looks the same at both steps, yet the range hears an exit and a new entry.
        // The walker hears only the entry, because it was switched off when it left.
        Assert.Equal("range-walker range+walker walker+range range+other other+range", next());
    }

    [Fact]
    public void aDestroyedWalkerCanStillBeAskedWhatItWas()
    {
        enter();
        Probe? found = null;
        // Searches through the destroyed object from inside the exit handler, where its components
        // must still be found.
        probeOf(range).WhenLeft = other => found = other.SceneObject.getComponentInChildren<Probe>(true);
        walker.destroy();
        // destroy() takes effect at the end of the first frame, so the exit is reported in the
        // second.
        runFrames(2);
        Assert.NotNull(found);
        // The reference is still there, but the engine counts the component as gone.
        Assert.False(found.exists());
    }

    [Fact]
    public void handlersMayReleaseWhatOthersAreAboutToHearOf()
    {
        var second = sphere("second", 0, isTrigger: true, radius: 5);
        // Both ranges go to layer 1, which is then parted from itself, so that only the walker on
        // layer 0 meets them.
        second.Layer = 1;
        range.Layer = 1;
        Layers.setCollide(1, 1, false);
        probeOf(range).WhenEntered = other => other.SceneObject.Active = false;
        place(walker, 3);
        // The first handler switches the walker off, so neither the walker nor "second" hears of
        // the entries that were still to come.
        Assert.Equal("range+walker", next());
        Assert.Equal("range-walker", next());
        walker.Active = true;
        probeOf(range).WhenEntered = other => other.SceneObject.Layer = Nowhere;
        // This time the walker stays active and still hears its half of the entry, but its new
        // layer cancels the pair with "second".
        Assert.Equal("range+walker walker+range", next());
        walker.Layer = 0;
        probeOf(range).WhenEntered = null;
        // Back on layer 0 before the next step, the walker never left the range as far as the step
        // can tell; only the cancelled pair is new.
        Assert.Equal("walker+second second+walker", next());
    }

    [Fact]
    public void partnersThatPartInAHandlerAreReportedInTheNextStep()
    {
        enter();
        var other = sphere("other", 3);
        // Clears away the entry of "other", so that the strings below hold exits only.
        next();
        probeOf(range).WhenLeft = _ => other.Active = false;
        walker.Active = false;
        Assert.Equal("range-walker", next());
        // "other" was switched off while exits were being reported, so its own exit comes one step
        // later.
        Assert.Equal("range-other", next());
    }

    [Fact]
    public void oneOfTheTwoMustBeATrigger()
    {
        colliderOf(range).IsTrigger = false;
        place(walker, 3);
        Assert.Equal("", next());
        colliderOf(walker).IsTrigger = true;
        Assert.Equal("range+walker walker+range", next());
    }

    [Fact]
    public void collidersReportToTheirOwnObjectEvenToDisabledComponents()
    {
        var parent = new SceneObject("parent");
        parent.add<Probe>(p => p.Events = Events);
        range.setParent(parent);
        // A disabled probe still hears, and the probe of the parent never does: the expected
        // strings contain no "parent".
        probeOf(range).Enabled = false;
        enter();
        // Moving the parent carries the range from 0 to 50, away from the walker at 3.
        place(parent, 50);
        Assert.Equal("range-walker walker-range", next());
    }

    [Fact]
    public void aFaultyHandlerDoesNotKeepTheOthersFromHearing()
    {
        probeOf(range).WhenEntered = _ => throw new InvalidOperationException("boom");
        // enter() expects the walker's event as well, which comes after the range's handler has
        // thrown.
        enter();
        Assert.Contains(Logged, line => line.Contains("boom"));
    }

    [Fact]
    public void aWaitBegunInAHandlerEndsAfterTheNextStep()
    {
        IEnumerator<Wait?> routine()
        {
            yield return Wait.PhysicsStep;
            Events.Add("waited");
        }

        probeOf(range).WhenEntered = _ => probeOf(range).startRoutine(routine());
        // The routine starts during this step, and "waited" must not be among its events: the
        // running step does not satisfy the wait.
        enter();
        Assert.Equal("waited", next());
    }

    [Fact]
    public void walkingThroughACrowdOfRangesAllocatesNothing()
    {
        // The probes of these two build strings for each event, which would count as allocations.
        walker.Active = range.Active = false;
        // Two ranges stand at each place from 0 to 29 and reach 3 to either side, so every walker
        // enters and leaves many at a time.
        for (var i = 0; i < 60; i++) silentSphere(i % 30, isTrigger: true, radius: 3);
        var walkers = new List<SceneObject>();
        for (var i = 0; i < 40; i++) walkers.Add(silentSphere(i, isTrigger: false, radius: 0.5f));
        Assert.Equal(0, bytesAllocatedBy(() => walk(walkers)));
    }

    private static void walk(List<SceneObject> walkers)
    {
        for (var step = 0; step < 400; step++)
        {
            // 400 steps of 0.1 make 40, so each walker goes round the whole line once, jumping
            // from its end back to 0.
            for (var i = 0; i < walkers.Count; i++) place(walkers[i], (i + step * 0.1f) % 40);
            runFrames();
        }
    }

    private static SceneObject silentSphere(float x, bool isTrigger, float radius)
    {
        var thing = new SceneObject("silent");
        place(thing, x);
        thing.add<SphereCollider>(c => (c.IsTrigger, c.Radius) = (isTrigger, radius));
        return thing;
    }
}
