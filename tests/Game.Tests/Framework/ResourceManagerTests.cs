using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class ResourceManagerTests : GameTest
{
    private static readonly Template shot = Template.define("Tests/Pool/Shot", root =>
    {
        root.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);
        root.add<Probe>(probe => probe.part = "root");
        root.addChild("Tail", tail => tail.add<Probe>(probe => probe.part = "tail"));
    });

    [Fact]
    public void aReleasedObjectIsToldAtOnceAndReusedAfterThePhysicsStep()
    {
        var first = Pool.loadInstance(shot, Vector3.UnitX);
        var probe = first.getComponent<Probe>()!;
        probe.events = Events;
        first.Children[0].getComponent<Probe>()!.events = Events;

        Pool.release(first);
        Assert.Equal("tail-released root-released", takeEvents());
        Assert.True(probe.IsPreparingForCache && first.Active);
        Assert.NotSame(first, Pool.loadInstance(shot, Vector3.Zero));

        runStep();
        Assert.True(probe.IsInCache && !probe.IsPreparingForCache && !first.Active);
        Assert.Equal(0, probe.Generation);

        Assert.Same(first, Pool.loadInstance(shot, Vector3.UnitZ));
        Assert.Equal("root-reused tail-reused", takeEvents());
        Assert.True(!probe.IsInCache && first.Active);
        Assert.Equal((1, Vector3.UnitZ), (probe.Generation, probe.Position));
    }

    private sealed class Probe : EnhancedBehaviour
    {
        public string part = "";
        public List<string> events = [];

        public override void onRelease()
        {
            base.onRelease();
            events.Add($"{part}-released");
        }

        public override void onLoadFromCacheComplete()
        {
            base.onLoadFromCacheComplete();
            events.Add($"{part}-reused");
        }
    }
}
