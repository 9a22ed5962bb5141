using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class AirDroneUnit
{
    /// <summary>How many times as fast as in its circles the drone may become on the way, before research.</summary>
    private const float HighestSpeedFactor = 4;

    /// <summary>Radians.</summary>
    private const float LargestStepOnOrbit = 0.25f;

    /// <summary>Keeps to its circle until that leads to the new one, which it joins without a bend. Ignored while it isn't circling.</summary>
    public void moveToCircleNewPlayerUnit(Unit newPlayerUnit, Vector3 heightOffSetFromWorldSurface, float airDroneCirclingEndTime)
    {
        if (UnitPrimaryStateManager!.CurrentState is not AirDroneCirclingUnitState circling) return;
        var centre = newPlayerUnit.Position + heightOffSetFromWorldSurface;
        if (centre.approximately(circling.CentreOfOrbit)) return;
        var speed = Velocity.Length();
        var highestSpeed = speed * HighestSpeedFactor * SpeedBoost;
        var way = new VectorPath(getPathBetweenTowers(circling, centre));
        UnitPrimaryStateManager.abortCurrentStateAndExecute(UnitPrimaryStateManager.getStateInstance<MovingAlongSplinePathState>()
            .withMotionAttributes(new(speed, highestSpeed - speed, highestSpeed)).withPath(way));
        centreOfOrbitOnGroundPlane = newPlayerUnit.Position;
        circleNext(centre, speed, airDroneCirclingEndTime);
    }

    /// <summary>Both orbits are alike, so the line that touches both runs beside the one between their centres.</summary>
    private Vector3[] getPathBetweenTowers(AirDroneCirclingUnitState circling, Vector3 newCentre)
    {
        var way = newCentre - circling.CentreOfOrbit;
        var direction = circling.CirclingDirectionCoefficient;
        var angleToLeaveAt = float.DegreesToRadians(SceneManager.Instance.getAngleOfLookVectorAroundYAxis(way)) - direction * MathF.PI / 2;
        var turn = MathUtils.getRemainder((angleToLeaveAt - circling.CurrentAngle) * direction, MathF.Tau);
        var stepsOnOrbit = (int)MathF.Ceiling(turn / LargestStepOnOrbit);
        var stepsBetween = (int)MathF.Ceiling(way.Length() / (circling.OrbitRadius * LargestStepOnOrbit));
        var path = new Vector3[stepsOnOrbit + stepsBetween + 1];
        for (var i = 0; i < path.Length; i++)
        {
            path[i] = i < stepsOnOrbit
                ? circling.getPositionOnOrbit(circling.CurrentAngle + direction * turn * i / stepsOnOrbit)
                : circling.getPositionOnOrbit(angleToLeaveAt) + way * (i - stepsOnOrbit) / stepsBetween;
        }

        return path;
    }
}
