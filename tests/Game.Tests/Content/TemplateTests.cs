/*
 * Takes each template whose path isn't under "Tests/" through the pool in a loaded level: prepared
 * once, then loaded, run and returned twice. The second use shows whether the first left something
 * behind that breaks it. Anything logged marks the template as faulty.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>Everything that designers have defined, taken from the pool in a real level.</summary>
public sealed class TemplateTests : EngineTest
{
    /// <summary>Away from the battle.</summary>
    private static readonly Vector3 place = new(500, 0, 0);

    [Fact]
    public void allTemplatesBearBeingPreparedUsedAndUsedAgain()
    {
        GameContent.define();
        Scenes.load(Levels.TestRange.Name);
        runFrames(5);
        var pool = ResourceManager.Instance;
        var faulty = new List<string>();
        foreach (var template in Template.All.Where(template => !template.Path.StartsWith("Tests/")).ToList())
        {
            // Emptied for each template, so that a message is blamed on the right one; the loop
            // goes on after a fault to name all of them.
            Logged.Clear();
            pool.prepare(template, 1);
            for (var use = 0; use < 2; use++)
            {
                var instance = pool.loadInstance(template, place);
                runFrames(3);
                // Some return by themselves.
                if (instance.Active && !instance.getComponent<InstanceSerialisationIdentifier>()!.IsInCacheOrIsBeingPreparedForCached)
                    pool.release(instance);
                runFrames(2);
            }

            if (Logged.Count > 0) faulty.Add($"{template}: {Logged[0]}");
        }

        Assert.Empty(faulty);
    }
}
