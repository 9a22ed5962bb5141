/*
 * Checks the pool behind ResourceManager: how instances of one template are released, parked,
 * handed out again and placed. A release of an active object tells its components at once, but the
 * object is parked only by the next physics step, so the tests call runStep between the release
 * and the reuse. The nested Probe sits on the root and on its child and writes what it is told
 * into a list. The load helper points both probes to the shared Events, which makes the order
 * across the two objects visible.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class ResourceManagerTests : GameTest
{
    private static readonly Quaternion quarterTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);

    /// <summary>
    /// The root has a turn of its own, so that the placing test can tell a replaced rotation from
    /// an added one.
    /// </summary>
    private static readonly Template shot = Template.define("Tests/Pool/Shot", root =>
    {
        root.Transform.LocalRotation = quarterTurn;
        root.add<Probe>(probe => probe.part = "root");
        root.addChild("Tail", tail => tail.add<Probe>(probe => probe.part = "tail"));
    });

    [Fact]
    public void aReleasedObjectIsToldAtOnceAndReusedAfterThePhysicsStep()
    {
        var first = load();
        var probe = first.getComponent<Probe>()!;
        probe.OnReleaseCallback.add(() => Events.Add("handler"));

        Pool.release(first);
        // Children are told before the root, and a handler runs before the onRelease entry of its
        // own object. On reuse the order is reversed: root first, then tail.
        Assert.Equal("tail-released handler root-released", takeEvents());
        Assert.True(probe.IsPreparingForCache && first.Active);
        // Until the step the object is still active and can't be handed out, so this load has to
        // return another one.
        Assert.NotSame(first, load());

        runStep();
        Assert.True(probe.IsInCache && !probe.IsPreparingForCache && !first.Active);
        // Parking leaves the generation alone; it rises when the object is handed out again.
        Assert.Equal(0, probe.Generation);

        Assert.Same(first, Pool.loadInstance(shot, Vector3.UnitZ));
        Assert.Equal("root-reused tail-reused", takeEvents());
        Assert.True(!probe.IsInCache && first.Active);
        Assert.Equal((1, Vector3.UnitZ), (probe.Generation, probe.Position));

        // The handler was added for the first use only. It is missing from the second release
        // because a release uses up its handlers.
        Pool.release(first);
        Assert.Equal("tail-released root-released", takeEvents());
    }

    [Fact]
    public void whatIsInactiveOrPausedIsParkedWithinTheCall()
    {
        var sleeping = load();
        sleeping.Active = false;
        // An object that was switched off is parked without its components being told, and it can
        // be loaded again without a physics step in between.
        Pool.release(sleeping);
        Assert.Equal("", takeEvents());
        Assert.Same(sleeping, load());

        var parent = new SceneObject("Parent", active: false);
        sleeping.setParent(parent);
        // Taking the object out from under an inactive parent must not wake it for a moment; the
        // unchanged count of onEnabled calls shows that it stayed asleep.
        var enabled = sleeping.getComponent<Probe>()!.enabled;
        Pool.release(sleeping);
        Assert.Equal(enabled, sleeping.getComponent<Probe>()!.enabled);
        Assert.Same(sleeping, load());

        // With time stopped the release can't be left to a later physics step, so the object must
        // be inactive as soon as the call returns.
        Time.TimeScale = 0;
        var place = sleeping.getComponent<Probe>()!.CachedPosition;
        Pool.release(sleeping);
        Assert.False(sleeping.Active);
        Assert.Same(sleeping, Pool.loadInstance(shot, place + Vector3.UnitX));
        // No frame has run since the reuse, so the cached position has to be renewed by the load
        // itself.
        Assert.Equal(place + Vector3.UnitX, sleeping.getComponent<Probe>()!.CachedPosition);
    }

    [Fact]
    public void anObjectIsNeverInThePoolTwice()
    {
        var instance = load();
        Pool.release(instance);
        // The second release meets an object still being prepared, the one after the step meets a
        // parked one. Each is refused with its own message.
        Pool.release(instance);
        Assert.Contains("Already being prepared for cache", Assert.Single(Logged));
        runStep();
        Pool.release(instance);
        Assert.Contains("already marked as in cache", Logged[1]);
        Assert.Same(instance, load());
        // Had a refused release put the object into the pool again, this second load would return
        // it while it is in use.
        Assert.NotSame(instance, load());
    }

    [Fact]
    public void aFaultyHandlerKeepsNothingInPlay()
    {
        var (first, second) = (load(), load());
        // The handler sits on the tail, which is told first. Its exception is logged once and
        // stops neither the tail's own onRelease, nor the root's, nor the later release of the
        // second object.
        first.Children[0].getComponent<Probe>()!.OnReleaseCallback.add(() => throw new InvalidOperationException("faulty"));
        Pool.release(first, 0.1f);
        Pool.release(second, 0.2f);
        runFrames(20);
        Assert.Equal("tail-released root-released tail-released root-released", takeEvents());
        Assert.True(first.getComponent<Probe>()!.IsInCache && second.getComponent<Probe>()!.IsInCache);
        Assert.Contains("faulty", Assert.Single(Logged));
    }

    [Fact]
    public void aDelayedReleaseIsForTheUseThatAskedForIt()
    {
        var reused = load();
        // The immediate release overtakes the delayed one, and the object is in its next use when
        // the delay ends. The old request must then do nothing, which the last line checks.
        Pool.release(reused, 0.1f);
        Pool.release(reused);
        runStep();
        Assert.Same(reused, load());
        // This one has no other release, so its delay does count: still in play after four frames,
        // released after six.
        var waiting = load();
        Pool.release(waiting, 0.1f);

        runFrames(4);
        Assert.False(waiting.getComponent<Probe>()!.IsInCacheOrIsBeingPreparedForCached);
        runFrames(2);
        Assert.True(waiting.getComponent<Probe>()!.IsInCacheOrIsBeingPreparedForCached);
        Assert.False(reused.getComponent<Probe>()!.IsInCacheOrIsBeingPreparedForCached);
    }

    /// <summary>
    /// Volume and instance share the origin, so the first step calls onTriggerEnter, which releases
    /// the instance in the middle of that step. It may only be marked then; the following step
    /// parks it.
    /// </summary>
    [Fact]
    public void aReleaseInsideATriggerCallWaitsForTheNextStep()
    {
        var volume = new SceneObject("Volume");
        volume.add<SphereCollider>(sphere => sphere.IsTrigger = true);
        volume.add<ReleaseOnEnter>();
        var instance = load();
        instance.add<SphereCollider>();

        runStep();
        Assert.True(instance.getComponent<Probe>()!.IsPreparingForCache);
        runStep();
        Assert.True(instance.getComponent<Probe>()!.IsInCache);
    }

    [Fact]
    public void instancesArePlacedAsTheirReferenceSays()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.Position = Vector3.One;
        var reference = new TemplateDesc<Probe>(shot) { PositionOffset = Vector3.UnitX, Scale = new(2) };
        var below = Pool.loadInstance(reference, parent)!;
        // The offset is added to the parent's position, (1, 1, 1) + (1, 0, 0), and the scale of
        // the reference becomes the local scale.
        Assert.Equal((new(2, 1, 1), new(2), parent.SceneObject), (below.Position, below.LocalScale, below.SceneObject.Parent));

        // A plain reference turns the instance to the given rotation, a keeping one turns the template's own further.
        Assert.Equal(90, yawOf(Pool.loadInstance(reference, Vector3.Zero, quarterTurn)!), 0.1);
        var keeping = new TemplateInstance<Probe>(shot);
        Pool.loadInstance(keeping, Vector3.Zero, quarterTurn);
        // The template's own 90 degrees and the given 90 add up. The instance is read from the
        // reference itself, which keeps what was loaded with it.
        Assert.Equal(180, yawOf(keeping.Instance!), 0.1);

        // A reference without a template gives null instead of throwing.
        Assert.Null(Pool.loadInstance(new TemplateDesc<Probe>(), Vector3.Zero));
    }

    [Fact]
    public void instancesMadeInAdvanceArePooledWithoutBeingNoticed()
    {
        var parking = new SceneObject("Parking 2");
        // Placed under the parking object before the new pool exists. The pool has to adopt it as
        // it wakes: switch it off and take it out of its parent.
        var early = shot.place(parking);
        Pool.SceneObject.destroyImmediately();
        var pool = new SceneObject("Pool").add<ResourceManager>(manager => manager.FreeResourceParentTransform = parking.Transform);
        Assert.Equal((false, null), (early.Active, early.Parent));
        pool.prepare(shot, 2);
        runFrames(3);

        // Their first use is like that of a new one: what happens at a spawn happens once.
        var used = new List<SceneObject>();
        for (var i = 0; i < 3; i++) used.Add(pool.loadInstance(shot, Vector3.Zero));
        Assert.Contains(early, used);
        runFrames();
        foreach (var instance in used)
        {
            var probe = instance.getComponent<Probe>()!;
            // The probes keep their own lists here, as load isn't used, so an empty list means
            // that no reuse was reported. Being parked before the first use counts neither as an
            // activation nor as a generation.
            Assert.Equal((1, "", 0), (probe.activations, string.Join(' ', probe.events), probe.Generation));
        }

        pool.release(early);
        runStep();
        Assert.Same(early, pool.loadInstance(shot, Vector3.Zero));
        // Only this release followed a real use, so now the generation rises.
        Assert.Equal(1, early.getComponent<Probe>()!.Generation);
    }

    /// <summary>
    /// An object can sleep because its holder was parked, although nobody released it. Its own
    /// release must still tell its components, unlike that of an object which was switched off
    /// itself.
    /// </summary>
    [Fact]
    public void whatSleepsWithItsHolderIsToldOfItsRelease()
    {
        var holder = load();
        var attached = load();
        attached.setParent(holder);
        attached.getComponent<Probe>()!.OnReleaseCallback.add(() => Events.Add("handler"));
        Pool.release(holder);
        runStep();
        // Drops what the holder's release wrote, so that the next check sees only the release of
        // the attached object. Its handler is still waiting at this point.
        takeEvents();

        Pool.release(attached);
        Assert.Equal("tail-released handler root-released", takeEvents());
        // It was asleep already, so it can be reused without a physics step.
        Assert.Same(attached, load());
        Pool.release(attached);
        Assert.Equal("tail-released root-released", takeEvents());
    }

    [Fact]
    public void whatWasFoldedToNothingIsSeenAgain()
    {
        var menu = new SceneObject("Menu");
        menu.Transform.LocalScale = Vector3.Zero;
        var item = Pool.loadInstance(shot, menu.Transform);
        // The item was loaded under a parent of scale zero. It must have kept a local scale of 1,
        // or it would not show the parent's 2 now.
        menu.Transform.LocalScale = new(2);
        Assert.Equal(new Vector3(2), item.Transform.Scale);

        menu.Transform.LocalScale = Vector3.Zero;
        Pool.release(item);
        runStep();
        // The pool holds only this item, so the load returns it. Being released under a parent of
        // scale zero must not leave it with a spoiled scale.
        Assert.Equal(Vector3.One, Pool.loadInstance(shot, Vector3.Zero).Transform.Scale);
        // The same with the item's own scale at zero: the next use starts from the template's
        // scale.
        item.Transform.LocalScale = Vector3.Zero;
        Pool.release(item);
        runStep();
        Assert.Equal(Vector3.One, Pool.loadInstance(shot, Vector3.Zero).Transform.Scale);
    }

    [Fact]
    public void aTemplateOfAnotherKindLeavesNothingInPlay()
    {
        // The template has no Label, which shows only on an instance. That instance must go back
        // to the pool, so no active Probe is left after the step.
        Assert.Null(Pool.loadInstance(new TemplateDesc<Label>(shot), Vector3.Zero));
        Assert.Contains("has no [Label]", Assert.Single(Logged));
        runStep();
        Assert.Null(Scenes.findFirst<Probe>(includeInactive: false));
    }

    [Fact]
    public void aPrototypeIsReadWithoutWakingIt()
    {
        Assert.Equal("root", shot.read<Probe>()!.part);
        Assert.False(shot.Prototype.ActiveInHierarchy);
        // Even a search that includes inactive objects misses the prototype, so it can't be
        // mistaken for an instance in a scene.
        Assert.Null(Scenes.findFirst<Probe>(includeInactive: true));
        // A template's name is taken once; defining it again throws.
        Assert.Throws<ArgumentException>(() => Template.define("Tests/Pool/Shot", _ => { }));
    }

    private static double yawOf(Probe probe)
    {
        var forward = probe.Transform.Forward;
        // The sign is dropped, as half a turn can come out as 180 or -180. The result therefore
        // doesn't tell left from right.
        return Math.Abs(Math.Atan2(forward.X, forward.Z)) * 180 / Math.PI;
    }

    private SceneObject load()
    {
        var instance = Pool.loadInstance(shot, Vector3.Zero);
        // A new instance has written to its own list until now, a reused one to Events. Reuse
        // entries are removed afterwards, so only tests that call the pool directly see them.
        foreach (var owner in new[] { instance, instance.Children[0] }) owner.getComponent<Probe>()!.events = Events;
        takeReuses();
        return instance;
    }

    private void takeReuses() => Events.RemoveAll(text => text.EndsWith("reused"));

    private sealed class Probe : EnhancedBehaviour
    {
        public string part = "";
        public List<string> events = [];
        public int enabled;
        public int activations;

        public override void onRelease()
        {
            base.onRelease();
            // Written after the base call, so a handler's entry comes before this one.
            events.Add($"{part}-released");
        }

        public override void onLoadFromCacheComplete()
        {
            base.onLoadFromCacheComplete();
            events.Add($"{part}-reused");
        }

        protected override void onEnabled() => enabled++;

        protected override void onFirstActivated() => activations++;
    }

    private sealed class ReleaseOnEnter : CompRefEnhancedBehaviour
    {
        protected override void onTriggerEnter(Collider other) => ResourceManager.Instance.release(other.SceneObject);
    }
}
