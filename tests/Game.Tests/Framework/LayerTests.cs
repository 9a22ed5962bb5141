/*
 * Spot checks the collision table: one pair that must collide, one that must not, and a layer that
 * collides with none, itself included.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class LayerTests : GameTest
{
    [Fact]
    public void onlyPairsThatMustMeetNoticeEachOther()
    {
        Assert.True(Layers.doCollide(GlobalLayers.enemyUnit, GlobalLayers.playerUnitWeaponMaxRange));
        Assert.False(Layers.doCollide(GlobalLayers.playerUnitWeaponMinRange, GlobalLayers.playerUnitWeaponMaxRange));
        for (var layer = 0; layer < Layers.Count; layer++) Assert.False(Layers.doCollide(GlobalLayers.noCollision, layer));
    }
}
