using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// An obstacle that rises out of the ground. Units that come near ask it whether it stops them; for one that is still
/// crossing it waits with rising.
/// </summary>
public sealed partial class DynamicUnitBlockingObstacle : AttackableUnitBlockingObstacle
{
    // A unit that needs no longer than this to pass isn't stopped, and the rise waits for the time beyond it only.
    private const float TimeToPass = 1;

    private FortificationWallRenderHelper? fortificationWallRenderHelper;
    private UnitAnimationManager? unitAnimationManager;
    private float? unblockFullRaiseTime;

    /// <summary>Its forward direction is the one from which the obstacle blocks.</summary>
    public Transform? BlockingDirectionTransform { get; set; }

    public UnitRenderOrderChangeTiming UnitRenderOrderChangeTiming { get; set; }

    /// <summary>How units that pass are to be drawn.</summary>
    public RenderLayerDesc? PassCutOffPointRenderLayerChangeDesc { get; set; }

    /// <summary>Nobody slips through any more.</summary>
    public bool BlockAllUnits { get; set; }

    public Callback OnUnitRenderOrderChangeCallback { get; } = new();

    /// <summary>Tells each waiting unit once.</summary>
    public void fireUnitRenderOrderChangeCallbacks() => OnUnitRenderOrderChangeCallback.invokeOnce();

    public override BlockingObstructionProximityResult? getObstructionProximityResult(
        DynamicOffensiveUnit approachingUnit, UnitPathDesc approachingUnitPathDesc)
    {
        if (getObstructedPathDesc(approachingUnit, approachingUnitPathDesc) is not { } obstructedPath)
            return letPass(new(), BlockAllUnits ? UnitRenderOrderChangeTiming.Immediately : UnitRenderOrderChangeTiming);

        var result = new BlockingObstructionProximityResult { ObstructedPathDesc = obstructedPath };
        if (BlockingDirectionTransform is { } blockingDirection)
        {
            result.ObstructionFaceNormal = blockingDirection.Forward;
            result.ApproachAngle = MathUtils.angleBetween(approachingUnit.Forward, -blockingDirection.Forward);
        }
        else
        {
            logException("No BlockingDirectionTransform set");
        }

        var length = approachingUnit.LengthForPassingObstructions;
        if (obstructedPath.DoesPathStartOnNavMesh && length > 0)
            result.EarlyStopPositionOnPath = getEarlyStopPosition(approachingUnit.PositionOnPath, obstructedPath, length / 2);

        var remaining = getRemainingDistance(approachingUnit.PositionOnPath, obstructedPath, length / 2);
        var speed = approachingUnit.Velocity.Length();
        if (!BlockAllUnits)
        {
            if (speed > 0 && remaining <= speed * TimeToPass) return letPass(result, UnitRenderOrderChangeTiming);
            if (length > 0 && remaining <= length)
            {
                result.IsOverObstacleAndWillNotPassInTime = true;
                if (speed > 0) startRoutine(delayRaising(remaining / speed));
                return letPass(result, UnitRenderOrderChangeTiming);
            }
        }

        result.BlockUnit = true;
        return result;
    }

    public override void onRelease()
    {
        base.onRelease();
        BlockAllUnits = false;
        if (unblockFullRaiseTime is not null) unitAnimationManager?.IsBlocked = false;
        unblockFullRaiseTime = null;
    }

    protected override void onCreated()
    {
        base.onCreated();
        obstructionCollider = SceneObject.getComponentInChildrenOrSelf<BoxCollider>(GlobalLayers.obstruction, includeInactive: true);
        if (obstructionCollider is null) logError("Child obstruction collider not found");
        fortificationWallRenderHelper = SceneObject.getComponentInChildren<FortificationWallRenderHelper>(includeInactive: true);
        unitAnimationManager = getComponent<UnitAnimationManager>();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        navigationManager = NavigationManager.Instance;
    }

    private static Vector3 getEarlyStopPosition(Vector3 positionOnPath, ObstructedPathDesc obstructedPath, float halfLength)
    {
        if (halfLength >= obstructedPath.DistanceAlongPathToObstruction) return positionOnPath;
        var nearPoint = obstructedPath.NearPointOnEdgeOfNavMesh;
        return nearPoint - Vector3.Normalize(nearPoint - positionOnPath) * halfLength;
    }

    /// <summary>What the unit has to go until it is past the middle of the obstacle.</summary>
    private static float getRemainingDistance(Vector3 positionOnPath, ObstructedPathDesc obstructedPath, float halfLength) =>
        obstructedPath.DoesPathStartOnNavMesh
            ? halfLength + obstructedPath.Depth / 2 + obstructedPath.DistanceAlongPathToObstruction
            : halfLength + Vector3.Distance(positionOnPath, obstructedPath.FarPointOnEdgeOfNavMesh) - obstructedPath.Depth / 2;

    private BlockingObstructionProximityResult letPass(BlockingObstructionProximityResult result, UnitRenderOrderChangeTiming timing)
    {
        result.RenderLayerChangeDesc = PassCutOffPointRenderLayerChangeDesc;
        result.UnitRenderOrderChangeTiming = timing;
        return result;
    }

    private IEnumerator<Wait?> delayRaising(float timeInSeconds)
    {
        var holdTime = MathF.Max(0, timeInSeconds - TimeToPass);
        var endTime = TimeManager.TimeSinceLevelLoaded + holdTime;
        if (endTime < unblockFullRaiseTime) yield break;
        unblockFullRaiseTime = endTime;
        fortificationWallRenderHelper?.blockFromFullyRaising();
        yield return Wait.seconds(holdTime);

        // Also when another unit has asked for more time since: the wall doesn't wait for ever.
        unblockFullRaiseTime = null;
        unitAnimationManager?.IsBlocked = false;
    }
}
