using System.Numerics;

namespace Redoubt.Content.Grounds;

/// <summary>
/// What lies where on a battlefield. The level takes its paths and building sites from here and the studio paints the ground from it,
/// so both always agree. Positions are units on the ground from the middle of the field: x along base right, y along base forward.
/// </summary>
public sealed class GroundPlan
{
    public required string Name { get; init; }

    public int Seed { get; init; } = 7;

    public GroundTheme Theme { get; init; } = GroundTheme.Ash;

    /// <summary>What the camera may show, in units of the screen: the ground itself is deeper, as it is seen at a slant.</summary>
    public Vector2 PictureSize { get; init; } = new(46, 26);

    /// <summary>Corner points of each trodden path, from where enemies arrive to what they attack.</summary>
    public required Vector2[][] Paths { get; init; }

    public float PathWidth { get; init; } = 1.2f;

    /// <summary>Where tower platforms stand.</summary>
    public required Vector2[] TowerSites { get; init; }

    public required Vector2 CommandCentre { get; init; }

    /// <summary>Middles of fortification walls, with the direction in degrees that their outer face looks to.</summary>
    public (Vector2 Place, float Angle)[] WallSites { get; init; } = [];

    public required RockField[] Rocks { get; init; }

    /// <summary>Single tall rocks: set just below a road, walkers pass behind them.</summary>
    public RockField[] Boulders { get; init; } = [];

    public Crater[] Craters { get; init; } = [];

    /// <summary>A group of rocks: thick and high in the middle.</summary>
    public readonly record struct RockField(float X, float Y, float Radius, float Height);

    public readonly record struct Crater(float X, float Y, float Radius);

    /// <summary>The path as units walk it.</summary>
    public Vector2[] curve(int path = 0) => SmoothPath.through(Paths[path]);
}
