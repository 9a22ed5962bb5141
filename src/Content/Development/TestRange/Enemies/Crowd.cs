using System.Numerics;

namespace Redoubt.Content;

/// <summary>Who stands where around a building, so that attackers don't stand in each other.</summary>
internal sealed class Crowd
{
    private const float Elbowroom = 0.6f;

    private readonly List<(Unit Unit, int Generation, Vector3 Place)> members = [];

    /// <summary>Gives up the unit's last place.</summary>
    public void claim(Unit unit, Vector3 place)
    {
        for (var i = members.Count - 1; i >= 0; i--)
            if (members[i].Unit == unit) members.RemoveAt(i);
        members.Add((unit, unit.Generation, place));
    }

    public void forgetTheDead() => members.RemoveAll(static member =>
        member.Unit.Generation != member.Generation || member.Unit.AttackableTarget is not { CanBeAttacked: true });

    public bool isTaken(Vector3 place)
    {
        foreach (var member in members)
            if (Vector3.DistanceSquared(member.Place, place) < Elbowroom * Elbowroom) return true;
        return false;
    }

    public void clear() => members.Clear();
}
