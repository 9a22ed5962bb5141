using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Finds an enemy a place of its own around what it attacks, and moves it up when one further in front becomes free.</summary>
public sealed partial class PlaceInCrowd(EnemyUnit unit)
{
    /// <summary>Who waits looks only so many rows ahead: in a long queue everybody moves up a little.</summary>
    private const int RowsToLookAhead = 2;

    /// <summary>Who meets the end of a longer queue may still have bends of the road before him.</summary>
    private const int RowsInSight = 4;

    /// <summary>Walkers in a dense crowd squeeze in rather than go back past many others.</summary>
    private const int RowsToStepBack = 2;

    /// <summary>For those who do it where nobody sees them, or in the air.</summary>
    private const int MostRowsToStepBack = 60;

    /// <summary>Who spits does so over the heads of these.</summary>
    private const int RowsWithinReachOfRanged = 3;

    private const float EntranceDepth = 1;

    /// <summary>Degrees.</summary>
    private const float MostAside = 16;

    private Crowd? crowd;
    private Formation formation;
    private int row;

    /// <summary>After the place: never the first one, where the road begins.</summary>
    private int nextRoadPoint;

    /// <summary>How many had left the crowd when no place ahead was free; none when one may be.</summary>
    private int? departuresSeen;

    /// <summary>An angle that hardly anybody near it shares, so that not all do the same at once.</summary>
    public float Individuality => 40 * (unit.Lane.X + unit.Lane.Z) + 17 * unit.HeightOffset.Length();

    /// <summary>Until the unit leaves it: also when its target is gone, but it still stands where it fought for it or waited.</summary>
    public bool IsTaken => crowd is not null;

    /// <summary>Others stand between it and its target.</summary>
    private bool IsOutOfReach => crowd is not null && row >= (unit.IsPrimaryWeaponRanged ? RowsWithinReachOfRanged : 1);

    /// <summary>Where nobody sees it, it may go back as far as the queue does.</summary>
    private bool IsOutsideField => unit.PathFollowData.Path?.getPositionOfPoint(0) is { } entrance
        && Vector3.DistanceSquared(entrance, unit.PositionOnGround) < EntranceDepth * EntranceDepth;

    /// <summary>Goes to a free place around the target and attacks from there, or waits behind others.</summary>
    /// <param name="stop">Where on its path the unit would stop for the target.</param>
    public void attackFromFreePlace(AttackableTarget target, Vector3 stop)
    {
        leave();
        crowd = target.Crowd;
        var here = unit.PositionOnGround;
        if (unit.IsPrimaryWeaponRanged && unit.isTargetInRanged(target) && !crowd.isTaken(here, unit))
        {
            row = 0;
            crowd.claim(unit, here);
            unit.CurrentPrimaryWeapon!.getAttackingState(unit.UnitPrimaryStateManager!).withTargetToAttack(target).divertVia();
            return;
        }

        formation = createFormation(target, stop);
        departuresSeen = null;
        var end = formation.findRowAt(unit.WayLeft);
        row = end + (unit.IsAirUnit || IsOutsideField ? MostRowsToStepBack : RowsToStepBack) + 1;
        var first = end > RowsInSight ? end - RowsToLookAhead : 0;
        // Who finds no room stands in others.
        var place = claimPlace(target, first) ?? claimPlace(target, first, isBetween: true) ?? here;
        getNextState(target, place).divertVia();
    }

    /// <summary>Takes a place further in front when one has become free. What the unit has to do then is next.</summary>
    public bool tryMoveUp(AttackableTarget target)
    {
        if (departuresSeen == crowd!.Departures) return false;
        if (claimPlace(target, Math.Max(0, row - RowsToLookAhead)) is not { } place)
        {
            departuresSeen = crowd.Departures;
            return false;
        }

        departuresSeen = null;
        getNextState(target, place).executeNext();
        return true;
    }

    /// <summary>The unit has arrived where it waits: so far along its road has it come.</summary>
    public void followRoad()
    {
        // Who has found no room stands where he met the queue.
        if (formation.Road is null || !crowd!.has(unit)) return;
        // Who has stepped back has that part of the road before him again, with its bends.
        unit.PathFollowData.CurrentIndexOfPath = Math.Min(unit.PathFollowData.CurrentIndexOfPath, nextRoadPoint);
        unit.passRoadPoints(nextRoadPoint);
    }

    public void leave()
    {
        crowd?.leave(unit);
        crowd = null;
    }

    /// <summary>Who claws at a building looks at its front, wherever it stands there, though not as straight as a soldier.</summary>
    /// <param name="aside">Degrees that it looks past it.</param>
    public void lookAtTarget(AttackableTarget target, float aside = 0) => unit.CurrentAngleAroundYAxis = aside
        + (crowd is null || unit.IsAirUnit || unit.IsPrimaryWeaponRanged
            ? unit.getAngleOfLookPositionAroundYAxis(target.Position)
            : unit.getAngleOfLookVectorAroundYAxis(-formation.Back) + MostAside * MathF.Sin(Individuality));

    /// <summary>To the place, and from there to the attack if nobody stands in between.</summary>
    private State getNextState(AttackableTarget target, Vector3 place)
    {
        var states = unit.UnitPrimaryStateManager!;
        var position = place + unit.HeightOffset;
        return IsOutOfReach
            ? states.getStateInstance<WaitingForPlaceState>().withTarget(target).withPlace(position)
            : states.getStateInstance<MovingToAttackPositionState>()
                .withTargetToAttack(target)
                .withoutStopping()
                .withPosition(position)
                .withAverageSpeed(unit.Speed);
    }

    /// <summary>The free place that is nearest to the unit, in the first row that has one and is better than its own.</summary>
    private Vector3? claimPlace(AttackableTarget target, int firstRow, bool isBetween = false)
    {
        var here = unit.PositionOnGround;
        for (var nearer = firstRow; nearer < row; nearer++)
        {
            var places = formation.rowAt(nearer, isBetween);
            Vector3? best = null;
            for (var column = 0; column < places.Columns; column++)
            {
                var place = places[column];
                if (!crowd!.isTaken(place, unit, isBetween)
                    && !unit.isWalledOff(place, places.WayLeft, target)
                    && Vector3.DistanceSquared(place, here) <= Vector3.DistanceSquared(best ?? place, here))
                    best = place;
            }

            if (best is not { } free) continue;
            crowd!.leave(unit);
            crowd.claim(unit, free);
            row = isBetween ? nearer + 1 : nearer;
            nextRoadPoint = Math.Max(1, places.NextRoadPoint);
            return free;
        }

        return null;
    }
}
