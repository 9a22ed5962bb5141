/*
 * Checks the circles that show a tower's reach: how they grow, how walls cut into them, how they
 * hide and how they light the path. The constructor picks a platform with free sight, and the
 * tests drive its controller with a gun and an artillery piece. Shown lists the views in use;
 * those that were hidden return to a cache, and the next display may take them out again, so
 * several tests compare identities as well as sizes.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.BattleUI;

/// <summary>The range of a tower on a platform of the first mission.</summary>
public sealed class TowerRangeTests : EngineTest
{
    private const float Boost = 1.2f;

    private readonly TowerUnit gun;
    private readonly TowerUnit artillery;
    private readonly TowerRangeVisualisationController range;

    public TowerRangeTests()
    {
        GameContent.define();
        Scenes.load(Levels.KarstLanding.Name);
        // Both towers are read from their templates, so their ranges are known without building
        // them.
        runFrames(30);
        (gun, artillery) = (Towers.MachineGun.Levels[0].Template.read<TowerUnit>()!, Towers.Artillery.Levels[0].Template.read<TowerUnit>()!);
        // Where no rock is near.
        range = PlayerUnitManager.Instance.listAllTowerPlatforms()
            .First(platform => !Physics.checkSphere(platform.Position, gun.MaxRange * Boost, Layers.mask(GlobalLayers.obstruction)))
            .TowerRangeVisualisationController!;
    }

    private static List<TowerRangeVisualisation> Shown
    {
        get
        {
            var all = new List<TowerRangeVisualisation>();
            Scenes.findAll(all, includeInactive: false);
            return all.FindAll(view => !view.IsInCacheOrIsBeingPreparedForCached);
        }
    }

    [Fact]
    public void itGrowsToTheRangeOfTheTower()
    {
        range.displayRangeVisualisation(artillery);
        runFrames(8);
        var view = Assert.Single(Shown);
        // After 8 frames the circle must be on its way, neither at zero nor complete.
        Assert.InRange(view.maxRangeFieldOfView.FieldOfViewMaxDistance, 0.1f, artillery.MaxRange - 0.1f);
        runFrames(30);
        Assert.Equal((artillery.MinRange, artillery.MaxRange), distances(view));
        range.displayRangeVisualisation(gun);
        runFrames(30);
        Assert.Equal((gun.MinRange, gun.MaxRange), distances(view));
        // Changing to another tower resizes the view on display instead of adding a second one.
        Assert.Same(view, Assert.Single(Shown));
    }

    [Fact]
    public void wallsThatRiseAndSinkChangeABoostedRangeButNotThatOfArtillery()
    {
        range.displayRangeVisualisation(gun, Boost);
        runFrames(40);
        var view = Assert.Single(Shown).maxRangeFieldOfView;
        // The number of edge points with nothing in the way serves as the mark for open sight: a
        // wall that cuts in changes it.
        var open = view.FarEdge.Count;
        var wall = new SceneObject("Wall") { Layer = GlobalLayers.obstruction };
        wall.Transform.Rotation = view.Transform.Rotation;
        // Placed and turned along the view's own axes, so that moving along its up axis later
        // lifts or sinks the wall out of sight or into it.
        wall.Transform.Position = view.Position + view.Transform.Forward * 2;
        wall.add<BoxCollider>();
        var moving = wall.add<MovableObstruction>();
        runFrames(3);
        // The wall's middle is 2 units out, so an edge point nearer than 1.6 can come only from
        // its near side.
        Assert.Equal((gun.MaxRange * Boost, true), (view.FieldOfViewMaxDistance, view.FarEdge.Min(point => point.Length()) < 1.6f));

        moving.moveLocal(view.Transform.Up * -2);
        // No frame runs between the move and the check, so the move itself must bring the outline
        // up to date.
        Assert.Equal(open, view.FarEdge.Count);
        moving.moveLocal(view.Transform.Up * 2);
        Assert.NotEqual(open, view.FarEdge.Count);
        range.displayRangeVisualisation(artillery);
        runFrames(40);
        // The wall is up again, but artillery isn't held back by it and gets the open outline.
        Assert.Equal(open, view.FarEdge.Count);
        range.displayRangeVisualisation(gun);
        runFrames(40);
        // Destroying the wall must free the sight just as sinking it does. The reach is now the
        // plain one, as this display had no boost.
        wall.destroy();
        runFrames(3);
        Assert.Equal((gun.MaxRange, open), (view.FieldOfViewMaxDistance, view.FarEdge.Count));
    }

    [Fact]
    public void whatIsHiddenWhileItGrowsStaysHiddenAndComesBackClean()
    {
        range.displayRangeVisualisation(gun);
        runFrames(5);
        var view = Assert.Single(Shown);
        range.IsRangeVisualisationLockedVisible = true;
        // The lock holds against hiding, even without a fade, but not against the release two
        // lines on.
        range.hideRangeVisualisation(fadeTime: 0);
        Assert.True(range.IsRangeVisualisationActiveAndEnabled);
        range.releaseRangeVisualisation();
        runFrames(40);
        // Hidden in mid-growth, the circle must not go on growing: after 40 frames it is still at
        // 0 and its area is off.
        Assert.Equal((0, false), (view.maxRangeFieldOfView.FieldOfViewMaxDistance, view.maxRangeFieldOfView.area.Enabled));

        range.displayRangeVisualisation(gun);
        // The same view comes back from the cache, and the lock of its last use is gone.
        Assert.Same(view, Assert.Single(Shown));
        Assert.False(range.IsRangeVisualisationLockedVisible);
        runFrames(5);
        range.hideRangeVisualisation(fadeTime: 0.2f);
        // The fading one is let go: the next is another.
        range.displayRangeVisualisation(gun);
        Assert.Equal(2, Shown.Count);
        runFrames(40);
        Assert.NotSame(view, Assert.Single(Shown));
        // The old view faded out before it went back; its opacity has to be whole again, or its
        // next user would get a transparent one.
        Assert.Equal(1, view.group.Alpha);
        Assert.Empty(Logged);
    }

    [Fact]
    public void thePathIsLitWhileAPlaceOnItIsPicked()
    {
        var hands = InputManager.Instance;
        var path = PathAreaVisualisationManager.Instance.visualisationRenderer;
        var material = path.SharedMaterial;
        Assert.False(path.Enabled);
        hands.switchToPickPointOnPathInputMode(_ => { }, () => { });
        range.displayRangeVisualisation(gun, maskPath: true);
        runFrames(30);
        Assert.Equal((true, 1, false), (path.Enabled, path.Colour.A, path.SharedMaterial == material));
        hands.resetInputMode();
        range.hideRangeVisualisation(fadeTime: 0.4f);
        runFrames(15);
        // The path goes dark with the input mode, but the fading range still holds its own
        // material on it.
        Assert.Equal((false, false), (path.Enabled, path.SharedMaterial == material));
        // Another tower takes over while the first range still fades.
        var next = PlayerUnitManager.Instance.listAllTowerPlatforms().First(platform => platform.TowerRangeVisualisationController != range)
            .TowerRangeVisualisationController!;
        next.displayRangeVisualisation(gun, maskPath: true);
        runFrames(30);
        // The first fade ends during these frames. If it put the old material back then, it would
        // take the path from the tower that uses it now.
        Assert.NotSame(material, path.SharedMaterial);
        next.releaseRangeVisualisation();
        // Releasing, unlike fading, gives the material back at once.
        Assert.Same(material, path.SharedMaterial);
    }

    private static (float Min, float Max) distances(TowerRangeVisualisation view) =>
        (view.minRangeFieldOfView.FieldOfViewMaxDistance, view.maxRangeFieldOfView.FieldOfViewMaxDistance);
}
