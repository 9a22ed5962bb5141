using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>A fresh engine with the managers that nearly every rule needs.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        GlobalLayers.define();
        var parking = new SceneObject("Parking");
        parking.Transform.Position = new(0, -10000, 0);
        var managers = new SceneObject("Managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        Pool = managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = parking.Transform);
    }

    protected ResourceManager Pool { get; }

    /// <summary>One frame with exactly one physics step.</summary>
    protected static void runStep() => runFrames(1, Time.PhysicsStep);
}
