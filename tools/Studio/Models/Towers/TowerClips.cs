using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;

namespace Redoubt.Studio.Models;

/// <summary>A tower at one moment.</summary>
/// <param name="facing">In degrees.</param>
/// <param name="shot">A pose while it fires; 0 at rest.</param>
/// <param name="open">0 folded into its transport shape, 1 ready.</param>
public delegate Model BuildTower(float facing, float shot, float open);

/// <summary>What every tower shows. Poses that return cost nothing: equal pictures are stored once.</summary>
public static class TowerClips
{
    /// <summary>A turret turns slowly and in plain sight: few pictures would make it jerk.</summary>
    private const int Facings = 32;

    /// <param name="points">As large as the model is written.</param>
    public static ArtSet set(string name, int level, List<Clip> clips, params (string Name, Vector3 Place)[] points) => new(name)
    {
        // Larger than other things, so sharp enough with fewer.
        PixelsPerUnit = 110,
        Points = points.ToDictionary(point => point.Name, point => point.Place * Hardware.sizeOfTower(level)),
        Clips = clips,
    };

    /// <param name="shots">The pose in each frame of a shot.</param>
    public static List<Clip> turning(BuildTower build, float framesPerSecond, bool loops, params float[] shots) =>
    [
        new() { Name = "Turret", Facings = Facings, Build = (facing, _) => build(facing, 0, 1) },
        new()
        {
            Name = "Fire", Facings = Facings, Frames = shots.Length, FramesPerSecond = framesPerSecond, Loops = loops,
            Build = (facing, time) => build(facing, shots[frame(time, shots.Length, loops)], 1), Cast = (facing, _) => build(facing, 0, 1),
        },
        .. folding(build),
    ];

    /// <summary>For towers that look the same from all sides: one direction, but energy that never rests.</summary>
    /// <param name="build">Poses from 0 to 1 go around while it rests; those from 1 to 2 are a shot.</param>
    public static List<Clip> still(BuildTower build, int idleFrames, int shotFrames) =>
    [
        new()
        {
            Name = "Turret", Facings = 1, Frames = idleFrames, FramesPerSecond = 10, Loops = true,
            Build = (facing, time) => build(facing, time, 1), Cast = (facing, _) => build(facing, 0, 1),
        },
        new()
        {
            Name = "Fire", Facings = 1, Frames = shotFrames, FramesPerSecond = 18,
            Build = (facing, time) => build(facing, 1 + time, 1), Cast = (facing, _) => build(facing, 0, 1),
        },
        .. folding(build),
    ];

    private static Clip[] folding(BuildTower build) =>
    [
        new() { Name = "Unpack", Facings = 1, Frames = 12, FramesPerSecond = 14, Build = (facing, time) => build(facing, 0, time) },
        new() { Name = "Pack", Reversed = "Unpack", FramesPerSecond = 14 },
    ];

    private static int frame(float time, int frames, bool loops) => (int)MathF.Round(time * (loops ? frames : frames - 1));
}
