/*
 * Disturbs eighty spheres at random, between steps and from inside their own enter handlers, and
 * compares what each one believes with a plain distance test over all pairs. Every round runs two
 * frames: the first with disturbing handlers, the second without, so that all changes have been
 * reported before the check. The handlers are then put back for the next round.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

/// <summary>Whatever happens to a crowd, each member knows exactly who touches it after every step.</summary>
public sealed class TriggerCrowdTests : EngineTest
{
    /// <summary>
    /// The fixed seed repeats the same numbers in each run, which helps to reproduce a failure.
    /// </summary>
    private readonly Random random = new(7);

    private sealed class Member : Component
    {
        /// <summary>
        /// Changed only by the callbacks below, so it holds what the engine has told this member
        /// and not what is true.
        /// </summary>
        public HashSet<Collider> Inside { get; } = [];

        public Action? WhenEntered { get; set; }

        protected internal override void onTriggerEnter(Collider other)
        {
            // The engine logs what a handler throws instead of passing it on, so a failure here
            // surfaces through the check that Logged is empty.
            Assert.True(Inside.Add(other), $"{other} entered {this} twice");
            WhenEntered?.Invoke();
        }

        protected internal override void onTriggerExit(Collider other) =>
            Assert.True(Inside.Remove(other), $"{other} left {this} uninvited");

        /// <summary>
        /// A member that is switched off is not told of its exits. Without this, its next entry
        /// would look like a second one.
        /// </summary>
        protected internal override void onDisabled() => Inside.Clear();
    }

    [Fact]
    public void everybodyKnowsWhoTouchesIt()
    {
        // Of the three layers in use, 1 ignores itself and 0 ignores 2, so overlapping alone does
        // not make a touch.
        Layers.setCollide(1, 1, false);
        Layers.setCollide(0, 2, false);
        var crowd = new List<SphereCollider>();
        for (var i = 0; i < 80; i++)
        {
            var thing = new SceneObject($"member {i}") { Layer = i % 3 };
            crowd.Add(thing.add<SphereCollider>(c => c.IsTrigger = i % 2 == 0));
            thing.add<Member>();
            // The lambda reads crowd.Count when it runs, so even the first handler can pick from
            // the whole crowd.
            if (i % 5 == 0) thing.getComponent<Member>()!.WhenEntered = () => disturb(crowd[random.Next(crowd.Count)]);
        }

        for (var step = 0; step < 400; step++)
        {
            for (var i = 0; i < 12; i++) disturb(crowd[random.Next(crowd.Count)]);
            // Layers 1 and 2 are joined at steps 50 and 250 and parted at 150 and 350, which
            // changes many pairs at once.
            if (step % 100 == 50) Layers.setCollide(1, 2, step % 200 == 50);
            runFrames();
            // What handlers did is reported in the next step.
            foreach (var collider in crowd) collider.getComponent<Member>()!.WhenEntered = null;
            runFrames();
            Assert.Empty(Logged);
            foreach (var collider in crowd) check(collider, crowd);
            for (var i = 0; i < crowd.Count; i += 5)
                crowd[i].getComponent<Member>()!.WhenEntered = () => disturb(crowd[random.Next(crowd.Count)]);
        }
    }

    private void disturb(SphereCollider collider)
    {
        var thing = collider.SceneObject;
        switch (random.Next(10))
        {
            case 0:
                thing.Active = !thing.Active;
                break;
            case 1:
                // Off and on again between two steps must still count as leaving and entering.
                thing.Active = false;
                thing.Active = true;
                break;
            case 2:
                thing.Layer = random.Next(3);
                break;
            case 3:
                collider.Radius = 0.2f + random.NextSingle() * 2;
                break;
            case 4:
                collider.IsTrigger = !collider.IsTrigger;
                break;
            case 5:
                thing.Transform.Position = new Vector3(random.NextSingle() * 10, random.NextSingle() * 10, 0);
                break;
            default:
                // Four of the ten draws end here: a shift of at most 0.2 on each axis, so that
                // many pairs stay as they were.
                thing.Transform.Position += new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, 0) * 0.4f;
                break;
        }
    }

    private static void check(SphereCollider collider, List<SphereCollider> crowd)
    {
        var inside = collider.getComponent<Member>()!.Inside;
        foreach (var other in crowd)
        {
            // The rule written out: two different, active colliders, at least one a trigger, on
            // layers that meet, no further apart than their radii together. Nothing here is
            // scaled, so Radius can be used as it is.
            var touches = other != collider && collider.IsActiveAndEnabled && other.IsActiveAndEnabled
                && (collider.IsTrigger || other.IsTrigger)
                && Layers.doCollide(collider.SceneObject.Layer, other.SceneObject.Layer)
                && Vector3.Distance(collider.Transform.Position, other.Transform.Position) <= collider.Radius + other.Radius;
            // Comparing for equality catches missed entries as well as missed exits, and each pair
            // is checked from both sides.
            Assert.True(touches == inside.Contains(other), $"{collider} and {other}: touching {touches}");
        }
    }
}
