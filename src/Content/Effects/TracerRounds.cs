using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Rounds that fly one behind the other from the barrel to the target, along the streak of their shot.</summary>
internal sealed class TracerRounds : CompRefEnhancedBehaviour
{
    public const int Count = 3;

    private const float FlightTime = 0.13f;

    /// <summary>Parts of the whole way.</summary>
    private const float Length = 0.16f;
    private const float Gap = 0.1f;

    /// <summary>Which part of the way the streak covers.</summary>
    private const float StreakStart = 0.5f;
    private const float StreakEnd = 0.8f;

    private float age;

    public LineRenderer Streak { get; set; } = null!;

    public LineRenderer[] Rounds { get; set; } = [];

    public override void onRelease()
    {
        base.onRelease();
        age = 0;
        foreach (var round in Rounds) round.setPoints();
    }

    protected override void onAfterFrame()
    {
        // A released shot lives on for a moment, in which the rounds would leave the barrel once more.
        if (IsInCacheOrIsBeingPreparedForCached || Streak.Points.Length < 2) return;
        var way = (Streak.Points[1] - Streak.Points[0]) / (StreakEnd - StreakStart);
        var start = Streak.Points[0] - way * StreakStart;
        // In its first frame the shot is already seen on its way.
        age += TimeManager.DeltaTime;
        for (var i = 0; i < Rounds.Length; i++)
        {
            var head = age / FlightTime * (1 + Gap * Count) + Length - i * (Length + Gap);
            var (from, to) = (Math.Clamp(head - Length, 0, 1), Math.Clamp(head, 0, 1));
            Rounds[i].setPoints();
            if (from >= to) continue;
            Rounds[i].setPoints(start + way * from, start + way * to);
            (Rounds[i].SortingLayerId, Rounds[i].SortingOrder) = (Streak.SortingLayerId, Streak.SortingOrder);
        }
    }
}
