using System.Numerics;

namespace Redoubt;

/// <summary>What an obstacle answers to a unit that comes near.</summary>
public record struct BlockingObstructionProximityResult
{
    /// <summary>The unit has to stop.</summary>
    public bool BlockUnit { get; set; }

    /// <summary>Degrees between where the unit faces and the way straight into the obstacle: 0 to 180.</summary>
    public float ApproachAngle { get; set; }

    public Vector3 ObstructionFaceNormal { get; set; }

    /// <summary>None when the unit's path doesn't meet the obstacle.</summary>
    public ObstructedPathDesc? ObstructedPathDesc { get; set; }

    /// <summary>The obstacle waits with rising until the unit has passed.</summary>
    public bool IsOverObstacleAndWillNotPassInTime { get; set; }

    /// <summary>Where a blocked unit stops short of the obstacle, on its path.</summary>
    public Vector3? EarlyStopPositionOnPath { get; set; }

    /// <summary>How a unit that passes is to be drawn.</summary>
    public RenderLayerDesc? RenderLayerChangeDesc { get; set; }

    public UnitRenderOrderChangeTiming UnitRenderOrderChangeTiming { get; set; }
}
