using System.Numerics;

namespace Redoubt;

/// <summary>Who stands where around a target, so that attackers don't stand in each other.</summary>
public sealed class Crowd
{
    private const float Elbowroom = 0.6f;

    private readonly List<(EnemyUnit Unit, Vector3 Place)> members = [];
    private bool isRightSideNext;

    /// <summary>Grows whenever somebody leaves: until then no place becomes free.</summary>
    public int Departures { get; private set; }

    public void claim(EnemyUnit unit, Vector3 place) => members.Add((unit, place));

    public void leave(EnemyUnit unit)
    {
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i].Unit != unit) continue;
            members[i] = members[^1];
            members.RemoveAt(members.Count - 1);
            Departures++;
            return;
        }
    }

    public bool isTaken(Vector3 place)
    {
        foreach (var member in members)
            if (Vector3.DistanceSquared(member.Place, place) < Elbowroom * Elbowroom) return true;
        return false;
    }

    /// <summary>Flyers come to both sides of a building in turns.</summary>
    public bool takeSide() => isRightSideNext = !isRightSideNext;
}
