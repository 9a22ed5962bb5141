/*
 * Checks how state classes are found for a kind of unit, using a small family of nested types, and
 * which layers collide.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class GlobalUtilsTests : GameTest
{
    private interface ICommon;

    private interface IWalker : ICommon;

    private interface IFlyer : IWalker;

    private interface ISwimmer : ICommon;

    [Fact]
    public void aKindIsServedByTheClassesMarkedForItInTheirOrder()
    {
        // `AngryIdle` comes second because of its order of 1, though it is declared first.
        // `LazyWalkerIdle` is left out: it has the interface from its base class and doesn't name
        // it itself.
        Assert.Equal([typeof(WalkerIdle), typeof(AngryIdle)], find(typeof(IWalker)));
        // No class is marked for flyers, so the search goes up to `IWalker`. For swimmers the next
        // step up is `ICommon`, where the search ends with nothing.
        Assert.Equal([typeof(WalkerIdle), typeof(AngryIdle)], find(typeof(IFlyer)));
        Assert.Empty(find(typeof(ISwimmer)));
        Assert.Empty(Logged);
        // Going up from `LazyWalkerIdle`, `Idle` is the class directly below `Base`.
        Assert.Equal(typeof(Idle), GlobalUtils.getFirstDerivedClassOf(typeof(Base), typeof(LazyWalkerIdle)));
    }

    [Fact]
    public void onlyPairsThatMustMeetNoticeEachOther()
    {
        Assert.Equal(GlobalLayers.enemyUnit, Layers.find("enemyUnit"));
        Assert.True(Layers.doCollide(GlobalLayers.enemyUnit, GlobalLayers.playerUnitWeaponMaxRange));
        Assert.False(Layers.doCollide(GlobalLayers.playerUnitWeaponMinRange, GlobalLayers.playerUnitWeaponMaxRange));
        for (var layer = 0; layer < Layers.Count; layer++) Assert.False(Layers.doCollide(GlobalLayers.noCollision, layer));
    }

    private static IReadOnlyList<Type> find(Type kind) =>
        GlobalUtils.findAllDerivedTypesThatImplementInterface(typeof(Idle), kind, typeof(ICommon));

    private abstract class Base;

    private class Idle : Base;

    [ClassOrder(1)]
    private sealed class AngryIdle : Idle, IWalker;

    private class WalkerIdle : Idle, IWalker;

    private sealed class LazyWalkerIdle : WalkerIdle;
}
