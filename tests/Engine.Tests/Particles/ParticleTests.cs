/*
 * Checks a particle system's emission, lifetimes, movement, collisions and memory use without
 * showing anything. The constructor makes a silent system whose settings the tests change before
 * they start it with play or add particles by emit or emitAt. runFrames then moves time on, by
 * 0.02 s a frame unless told otherwise, and the tests compare ParticleCount or worldPosition with
 * values worked out by hand. Listener turns collision messages into text for takeEvents.
 */
using System.Numerics;
using Xunit;

namespace Redoubt.Engine.Tests;

public class ParticleTests : EngineTest
{
    private readonly SceneObject source;
    private readonly ParticleSystem system;

    public ParticleTests()
    {
        source = new SceneObject("Source");
        system = source.add<ParticleSystem>(p =>
        {
            // Nothing starts by itself, and without a shape particles leave from the object's
            // place along z. A lifetime of 10 s outlasts the tests that count particles without
            // setting their own.
            p.PlaysWhenActivated = false;
            p.Shape.IsEnabled = false;
            p.StartLifetime = 10;
            p.Space = ParticleSpace.World;
        });
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.1f)]
    [InlineData(0.23f)]
    public void countsDoNotDependOnTheFrameRate(float frame)
    {
        system.Rate = 100;
        system.Bursts = [new(0, 5), new(0.5f, 3, 2, 0.2f)];
        system.Loops = false;
        system.play();
        runFrames((int)(2 / frame), frame);
        // 100 from one second of Rate, 5 from the first burst, and 2 times 3 from the second,
        // which repeats after 0.2 s: 111 in total.
        Assert.Equal(111, system.ParticleCount);
        Assert.False(system.IsEmitting);
    }

    /// <summary>Without a window, those that a renderer would show don't fly.</summary>
    [Fact]
    public void particlesThatNobodySeesLiveAsLongAsOthers()
    {
        var unseen = source.addChild("Unseen", child => child.add<ParticleRenderer>()).add<ParticleSystem>(p => p.PlaysWhenActivated = p.Shape.IsEnabled = false);
        // The same seed gives both systems the same random lifetimes, so their counts must agree
        // in every frame and not just on average.
        foreach (var one in (ParticleSystem[])[system, unseen])
            (one.Seed, one.Rate, one.StartLifetime) = (7, 200, ParticleValue.between(0.1f, 0.6f));
        system.play();
        for (var i = 0; i < 100; i++)
        {
            runFrames();
            Assert.Equal(system.ParticleCount, unseen.ParticleCount);
        }

        // Guards against two empty systems passing as equal; about 200 * 0.35 = 70 are expected.
        Assert.True(system.ParticleCount > 50);
    }

    [Fact]
    public void loopsRepeatTheirBursts()
    {
        (system.Rate, system.Duration, system.Bursts) = (0, 0.1f, [new(0, 1), new(0.05f, 1)]);
        system.play();
        runFrames();
        // This adds 1.02 s to the first 0.02. Ten whole loops of 0.1 s give 20 particles, and the
        // burst at 1.0 makes 21; the next is due at 1.05. Each frame is longer than a loop, so
        // several loops must fit into one.
        runFrames(6, 0.17f);
        Assert.Equal(21, system.ParticleCount);
    }

    [Fact]
    public void stoppingLetsTheLivingFinishAndClearingDoesNot()
    {
        var child = source.addChild("Child").add<ParticleSystem>(p => (p.StartLifetime, p.Rate) = (0.5f, 100));
        (system.StartLifetime, system.Rate, system.StartDelay) = (0.5f, 100, 0.2f);
        system.play();
        // 10 frames are just the start delay of 0.2 s. The 10 after them emit for 0.2 s at 100 a
        // second, so about 20 are there when it stops.
        runFrames(10);
        Assert.Equal(0, system.ParticleCount);
        Assert.True(system.isAlive());
        runFrames(10);
        system.stop();
        Assert.InRange(system.ParticleCount, 17, 20);
        Assert.True(child.ParticleCount > 20);
        // 0.48 s after the stop just those born in the last 0.02 s remain, about two. Three more
        // frames pass the lifetime of 0.5 s. The stop must reach the child as well, or isAlive
        // would stay true.
        runFrames(24);
        Assert.InRange(system.ParticleCount, 1, 3);
        runFrames(3);
        Assert.False(system.isAlive());
        child.SceneObject.Active = false;
        // Playing on an inactive object must have no effect.
        child.play();
        Assert.False(system.isAlive());
        child.SceneObject.Active = true;

        system.emit(4);
        child.emit(3);
        system.clear(withChildren: false);
        // The child kept its 3 particles, so isAlive is true with children and false without.
        Assert.Equal((0, 3, true, false), (system.ParticleCount, child.ParticleCount, system.isAlive(), system.isAlive(false)));
        source.Active = false;
        Assert.Equal(0, child.ParticleCount);
    }

    [Fact]
    public void whoeverDiesInBetweenTheOthersKeepTheirOrder()
    {
        for (var i = 0; i < 8; i++)
        {
            // Picks deaths at the front, two side by side and one between survivors. The x
            // position serves as each particle's number.
            system.StartLifetime = i is 0 or 2 or 3 or 6 ? 0.1f : 5;
            system.emitAt(new(i, 0, 0));
        }

        runFrames(10);
        Assert.Equal([1, 4, 5, 7], Enumerable.Range(0, system.ParticleCount).Select(i => system.worldPosition(i).X));
    }

    [Fact]
    public void theSameSeedGivesTheSameParticles()
    {
        (system.Seed, system.StartSpeed, system.Shape) = (7, ParticleValue.between(1, 5), new(ParticleShapeKind.Sphere));
        Vector3[] positions() => [.. Enumerable.Range(0, system.ParticleCount).Select(i => system.worldPosition(i))];
        system.play();
        runFrames(20);
        var first = positions();
        // Stopping and clearing make the next play begin anew, so it draws the same random numbers
        // from the seed.
        system.stop();
        system.clear();
        system.play();
        runFrames(20);
        Assert.Equal(first, positions());
        // Equal lists would prove little if all particles sat in one place, so they must also
        // differ from one another.
        Assert.Equal(first.Length, first.Distinct().Count());
    }

    [Fact]
    public void particlesFallAsGravitySays()
    {
        (system.Gravity, system.StartSpeed) = (1, 3);
        system.emit(1);
        runFrames(50);
        var place = system.worldPosition(0);
        // 50 frames are one second: a speed of 3 along z gives 3, and the fall is half of 9.81,
        // compared to one decimal.
        Assert.Equal(3, place.Z, 3);
        Assert.Equal(-9.81f / 2, place.Y, 1);
    }

    [Fact]
    public void localParticlesMoveWithTheirObjectAndWorldOnesLeaveAnEvenTrack()
    {
        system.StartSpeed = 0;
        system.Rate = 100;
        system.play();
        // A frame without length notes the starting place before the object moves. In the next 0.1
        // s ten particles are born, spread along the way at 0.1, 0.2 and so on up to 1, not heaped
        // at its end.
        runFrames(1, 0);
        source.Transform.Position = new(1, 0, 0);
        runFrames(1, 0.1f);
        Assert.Equal(10, system.ParticleCount);
        for (var i = 0; i < 10; i++) Assert.Equal((i + 1) * 0.1f, system.worldPosition(i).X, 3);

        system.clear();
        system.Space = ParticleSpace.Local;
        system.emitAt(new(0, 1, 0), usesShape: false);
        source.Transform.Position = new(5, 0, 0);
        source.Transform.LocalScale = new(2);
        // The local place (0, 1, 0) is doubled by the scale and then moved by 5 along x, though
        // both changed after the particle was emitted.
        Assert.Equal(new Vector3(5, 2, 0), system.worldPosition(0));
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.25f)]
    public void collisionsAreToldOncePerObjectWithAllTheirHits(float frame)
    {
        var wall = new SceneObject("Wall");
        wall.Transform.Position = new(0, 0, 2);
        wall.add<BoxCollider>(box => box.Size = new(10, 10, 1));
        system.Collision = new()
        {
            IsEnabled = true,
            Kind = ParticleCollisionKind.World,
            LifetimeLoss = 1,
            SendsMessages = true,
        };
        system.StartSpeed = 4;
        source.add<Listener>(listener => listener.Events = Events);
        system.emit(3);
        runFrames((int)(1 / frame), frame);
        // The wall's near face lies at 2 - 0.5 = 1.5. The three particles hit it in the same frame
        // and make one message with 3 hits. The velocity is the one before the hit, still 4 along
        // z, and the full loss of lifetime removes them.
        Assert.Equal("Wall:3:<0, 0, 1.5>:<0, 0, -1>:<0, 0, 4>", takeEvents());
        Assert.Equal(0, system.ParticleCount);
    }

    [Fact]
    public void particlesBounceOffPlanes()
    {
        var ground = new SceneObject("Ground");
        system.Collision = new() { IsEnabled = true, Bounce = 0.5f };
        system.Collision.setPlane(0, ground.Transform);
        (system.Gravity, system.StartSpeed, system.StartLifetime) = (1, 0, 100);
        source.Transform.Position = new(0, 2, 0);
        system.emit(1);
        // The fall from a height of 2 takes about 0.64 s, or 32 frames, so the first 100 include
        // the bounce. The lowest point must come close to the plane without passing below it.
        var lowest = 2f;
        for (var i = 0; i < 100; i++)
        {
            runFrames();
            lowest = Math.Min(lowest, system.worldPosition(0).Y);
        }

        Assert.InRange(lowest, 0, 0.1f);
        runFrames(300);
        Assert.InRange(system.worldPosition(0).Y, 0, 0.05f);
    }

    [Fact]
    public void forceFieldsActOnWhoHeedsThem()
    {
        new SceneObject("Field").add<ParticleForceField>(f => (f.Push, f.StartRange, f.EndRange) = (new(10, 0, 0), 5, 5));
        system.StartSpeed = 0;
        system.emit(1);
        runFrames(5);
        Assert.Equal(0, system.worldPosition(0).X);
        // The same particle is used again: untouched by the field at first, it must be pushed
        // along x once the system heeds fields.
        system.HeedsForceFields = true;
        runFrames(5);
        Assert.True(system.worldPosition(0).X > 0.01f);
    }

    [Fact]
    public void aSpriteShapeEmitsFromItsSurface()
    {
        var body = new SceneObject("Body");
        body.Transform.Position = new(3, 0, 0);
        system.Shape = new(ParticleShapeKind.Sprite)
        {
            SpriteRenderer = body.add<SpriteRenderer>(r =>
                r.Sprite = new Sprite(new Picture("Square", 100, 100, () => new byte[40000]))),
        };
        system.emit(200);
        var bounds = Bounds.Empty;
        for (var i = 0; i < 200; i++) bounds.include(system.worldPosition(i));
        // The sprite is one unit wide and centred at x = 3, so it spans 2.5 to 3.5. The 200
        // particles must stay inside and come within 0.1 of both sides.
        Assert.InRange(bounds.Min.X, 2.5f, 2.6f);
        Assert.InRange(bounds.Max.X, 3.4f, 3.5f);
        Assert.InRange(bounds.Size.Y, 0.8f, 1);
    }

    [Fact]
    public void steadyEmissionAllocatesNothing()
    {
        (system.Rate, system.StartLifetime, system.Turbulence) = (2000, 0.3f, 1);
        system.play();
        // One second is more than three lifetimes, so the count has settled near 2000 * 0.3 = 600
        // and storage has had time to grow before measuring begins.
        runFrames(50);
        var before = GC.GetAllocatedBytesForCurrentThread();
        runFrames(100);
        // Allows 1000 bytes over 100 frames, so even a single small object per frame would fail.
        // The counter covers this thread alone.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
        Assert.InRange(system.ParticleCount, 550, 650);
    }

    private sealed class Listener : Component, IParticleCollisionListener
    {
        private readonly List<ParticleHit> hits = [];

        /// <summary>
        /// The test replaces this list with its own, so that takeEvents sees the messages.
        /// </summary>
        public List<string> Events { get; set; } = [];

        public void onParticleCollision(ParticleSystem system, SceneObject hit)
        {
            // The list is reused between messages; getHits fills it with the hits on this one
            // object.
            system.getHits(hits, hit);
            Events.Add(FormattableString.Invariant(
                $"{hit.Name}:{hits.Count}:{rounded(hits[0].Point)}:{rounded(hits[0].Normal)}:{rounded(hits[0].Velocity)}"));
        }

        /// <summary>
        /// Adding 0 turns a negative zero into a plain one, which would otherwise print as -0 and
        /// break the comparison of text.
        /// </summary>
        private static Vector3 rounded(Vector3 v) => new(MathF.Round(v.X, 2) + 0, MathF.Round(v.Y, 2) + 0, MathF.Round(v.Z, 2) + 0);
    }
}
