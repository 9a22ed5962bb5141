using System.Numerics;

namespace Redoubt;

/// <summary>Who stands where around a target, so that attackers don't stand in each other.</summary>
public sealed class Crowd
{
    private const float Elbowroom = 0.6f;

    /// <summary>Between those who are too many for more.</summary>
    private const float LeastElbowroom = 0.34f;

    /// <summary>From the middle of a tower platform to those beside it.</summary>
    private const float RoomForPlatform = 0.75f;

    private readonly List<(EnemyUnit Unit, Vector3 Place)> members = [];
    private Vector3[]? platforms;
    private bool isRightSideNext;

    /// <summary>Grows whenever somebody leaves: until then no place becomes free.</summary>
    public int Departures { get; private set; }

    public void claim(EnemyUnit unit, Vector3 place) => members.Add((unit, place));

    /// <summary>Not those who have found no room.</summary>
    public bool has(EnemyUnit unit) => find(unit) >= 0;

    public void leave(EnemyUnit unit)
    {
        if (find(unit) is not (>= 0 and var index)) return;
        members[index] = members[^1];
        members.RemoveAt(members.Count - 1);
        Departures++;
    }

    /// <summary>By a tower, or by anybody but the unit itself.</summary>
    public bool isTaken(Vector3 place, EnemyUnit unit, bool isDense = false)
    {
        var elbowroom = isDense ? LeastElbowroom : Elbowroom;
        foreach (var member in members)
            if (Vector3.DistanceSquared(member.Place, place) < elbowroom * elbowroom && member.Unit != unit) return true;
        return !unit.IsAirUnit && isOnPlatform(place);
    }

    /// <summary>Flyers come to both sides of a building in turns.</summary>
    public bool takeSide() => isRightSideNext = !isRightSideNext;

    private int find(EnemyUnit unit)
    {
        for (var i = 0; i < members.Count; i++)
            if (members[i].Unit == unit) return i;
        return -1;
    }

    private bool isOnPlatform(Vector3 place)
    {
        platforms ??= [.. PlayerUnitManager.IfPresent?.listAllTowerPlatforms().Select(static platform => platform.Position) ?? []];
        foreach (var platform in platforms)
            if (Vector3.DistanceSquared(platform, place) < RoomForPlatform * RoomForPlatform) return true;
        return false;
    }
}
