/*
 * Moves one enemy along the x axis past a trigger box of size 2 centred at x = 4, and asks a
 * ballistic launcher at each stop whether it can be hit: yes at 0 and 8, no at 4.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.EnemyUnits;

public sealed class ArtilleryExclusionZoneTests : EnemyTest
{
    [Fact]
    public void artilleryCannotHitWhoIsInside()
    {
        var launcher = new SceneObject("Launcher").add<BallisticProjectileLauncher>();
        var zone = new SceneObject("Roofed place") { Layer = GlobalLayers.damageVolume };
        zone.Transform.Position = new(4, 0, 0);
        zone.add<BoxCollider>(box => (box.IsTrigger, box.Size) = (true, new(2)));
        zone.add<ArtilleryExclusionZone>();
        var enemy = create<EnemyUnit>(default);
        foreach (var place in (float[])[0, 4, 8])
        {
            enemy.Position = new(place, 0, 0);
            runFrames(3);
            Assert.Equal(place != 4, launcher.canTargetBeHit(enemy.AttackableTarget!));
        }

        Assert.Empty(Logged);
    }
}
