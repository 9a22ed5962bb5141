/*
 * Builds small rows of colliders along the X axis and asks Physics what a ray, a swept sphere, a
 * capsule or a ball meets. The queries write into two shared buffers and return a count, and the
 * helpers turn the filled part into one string of names, so a single comparison covers content and
 * order. No test runs a frame between changing the scene and asking, so the answers must follow
 * from the state of that moment.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public sealed class QueryTests : EngineTest
{
    /// <summary>
    /// Entries past the returned count may be left over from an earlier query, so cut with
    /// Take(count) before reading.
    /// </summary>
    private readonly RayHit[] hits = new RayHit[8];
    private readonly Collider[] found = new Collider[8];

    /// <summary>
    /// The radius is left at its default; the hit expected at 9.5 on a sphere at 10 shows that it
    /// is 0.5.
    /// </summary>
    private static SceneObject sphere(string name, float x, int layer = 0, bool isTrigger = false)
    {
        var thing = new SceneObject(name) { Layer = layer };
        thing.Transform.Position = new Vector3(x, 0, 0);
        thing.add<SphereCollider>(c => c.IsTrigger = isTrigger);
        return thing;
    }

    private string rays(int mask = Layers.All, bool includeTriggers = false, int room = 8)
    {
        var count = Physics.rayCastAll(Vector3.Zero, Vector3.UnitX, 100, mask, hits.AsSpan(0, room), includeTriggers);
        return string.Join(" ", hits.Take(count).Select(hit => hit.SceneObject.Name));
    }

    private string near(float x, float radius)
    {
        var count = Physics.overlapSphere(new Vector3(x, 0, 0), radius, Layers.All, found);
        return string.Join(" ", found.Take(count).Select(collider => collider.Name));
    }

    [Fact]
    public void answersAreSortedAndFiltered()
    {
        sphere("far", 30);
        sphere("twin", 20);
        sphere("other twin", 20);
        sphere("near", 10, layer: 3);
        sphere("trigger", 5, isTrigger: true);
        sphere("around", 0);
        // "around" is missing because the ray starts inside it, "trigger" because triggers are
        // left out unless asked for. The twins tie and come in the order they were made.
        Assert.Equal("near twin other twin far", rays());
        Assert.Equal("trigger near twin other twin far", rays(includeTriggers: true));
        Assert.Equal("near", rays(Layers.mask(3, 4)));
        // With room for two, the nearest two are kept.
        Assert.Equal("near twin", rays(room: 2));
        // A reach of 19.6 passes the near side of the twins at 19.5, but not that of "far" at
        // 29.5.
        Assert.Equal("around near twin other twin", near(0, 19.6f));
        // "far" and "near" both lie 10 from here; "far" was made first, so it comes first.
        Assert.Equal("twin other twin far near", near(20, 12));
        Assert.Equal("near", near(10.4f, 0));
        Assert.True(Physics.rayCast(Vector3.Zero, Vector3.UnitX, 100, Layers.All, out var hit));
        Assert.Equal(("near", 9.5f), (hit.SceneObject.Name, hit.Distance));
    }

    [Fact]
    public void answersFollowEveryChangeAtOnceAlsoInAPause()
    {
        Time.TimeScale = 0;
        var parent = new SceneObject("parent");
        var thing = sphere("thing", 10);
        thing.setParent(parent);
        Assert.Equal("thing", rays());
        parent.Transform.Position = new Vector3(0, 5, 0);
        Assert.Equal("", rays());
        // The centre now lies 5 above the ray, so only a radius above 5 reaches down to it.
        thing.getComponent<SphereCollider>()!.Radius = 6;
        Assert.Equal("thing", rays());
        thing.Layer = 4;
        Assert.Equal("", rays(Layers.mask(0)));
        Assert.Equal("thing", rays(Layers.mask(4)));
        thing.getComponent<SphereCollider>()!.IsTrigger = true;
        Assert.Equal("", rays());
        thing.getComponent<SphereCollider>()!.IsTrigger = false;
        parent.Active = false;
        Assert.Equal("", rays());
        parent.Active = true;
        Assert.Equal("thing", rays());
        thing.destroyImmediately();
        Assert.Equal("", rays());
    }

    [Fact]
    public void aMovingSphereTouchesWhatLiesBesideItsWay()
    {
        var start = sphere("start", 0.5f);
        var beside = sphere("beside", 10);
        beside.Transform.Position += new Vector3(0, 0.9f, 0);
        var wall = new SceneObject("wall");
        wall.add<BoxCollider>(c => c.Size = new Vector3(2, 4, 4));
        // The lower edge is at 2.3 - 2 = 0.3 and the near face at 20 - 1 = 19, which gives 19 -
        // 0.4 = 18.6.
        wall.Transform.Position = new Vector3(20, 2.3f, 0);
        var count = Physics.sphereCastAll(Vector3.Zero, 0.5f, Vector3.UnitX, 100, Layers.All, hits);
        Assert.Equal(["start", "beside", "wall"], hits.Take(count).Select(hit => hit.SceneObject.Name));
        // Unlike a ray, a cast sphere reports what it overlaps at its start, at distance zero.
        Assert.Equal(0, hits[0].Distance);
        // The radii add up to 1 and the centres pass 0.9 apart, so contact comes about 0.436
        // before 10.
        Assert.Equal(10 - MathF.Sqrt(1 - 0.81f), hits[1].Distance, 0.001f);
        // The sphere meets the lower edge of the wall 0.3 above its centre, so 0.4 before it is level with it.
        Assert.Equal(18.6f, hits[2].Distance, 0.01f);
        Assert.Equal(0.3f, hits[2].Point.Y, 0.01f);
    }

    [Fact]
    public void capsulesAndSpheresFindWhatTheyTouch()
    {
        sphere("a", 0);
        sphere("b", 3);
        // The radii add up to 0.8, which covers an axis 0.7 away but not one 0.9 away.
        Assert.Equal(2, Physics.overlapCapsule(new Vector3(-1, 0.7f, 0), new Vector3(4, 0.7f, 0), 0.3f, Layers.All, found));
        Assert.Equal(0, Physics.overlapCapsule(new Vector3(-1, 0.9f, 0), new Vector3(4, 0.9f, 0), 0.3f, Layers.All, found));
        Assert.True(Physics.checkSphere(new Vector3(3, 1, 0), 0.6f, Layers.All));
        Assert.False(Physics.checkSphere(new Vector3(3, 1, 0), 0.4f, Layers.All));
    }
}
