using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Content;

/// <summary>Groups that come along with the waves by ways of their own, in the modes for those who know a level already.</summary>
public sealed record SideWaves
{
    /// <summary>A number stands for a road, from 1 on, a letter for a trail. Each group comes down every one of them.</summary>
    public required string Ways { get; init; }

    /// <summary>Beside each wave on Hard; empty for none.</summary>
    public string[] Hard { get; init; } = [];

    /// <summary>Each beside five waves of Survival, and larger every time.</summary>
    public string[] Survival { get; init; } = [];

    /// <summary>Who comes out of the ground on a trail does so here, too.</summary>
    public IEnumerable<WaveGroup[]> read(MissionMode mode)
    {
        var trail = char.IsLetter(Ways[0]) ? Ways[0] : (char?)null;
        string[] waves = mode switch
        {
            MissionMode.Hard => Hard,
            MissionMode.Survival => Survival,
            _ => [],
        };
        return waves.Select(wave => WaveGroup.parse(wave).Select(group => group with { Trail = trail }).ToArray());
    }

    /// <summary>The sections of a way, or none if the ground doesn't have it.</summary>
    public static Vector2[][]? findWay(GroundPlan ground, char way)
    {
        if (char.IsLetter(way)) return ground.Trails.GetValueOrDefault(way);
        return way - '1' is var road && road >= 0 && road < ground.Paths.Length ? [ground.Paths[road]] : null;
    }
}
