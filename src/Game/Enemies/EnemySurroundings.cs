using Redoubt.Engine;

namespace Redoubt;

/// <summary>Whose surroundings an enemy is in. It is drawn right while it passes a raised obstacle.</summary>
public sealed class EnemySurroundings(EnemyUnit unit)
{
    private readonly List<AttackableTarget> targets = [];
    private AttackableTarget? passedObstacle;
    private Action? overrideRenderOrderAction;
    private RenderLayerDesc? renderLayerChange;

    /// <summary>The unit passes a raised obstacle, and is or will be drawn differently for that.</summary>
    public bool IsPassingObstacle => passedObstacle is not null;

    /// <summary>Those whose surroundings the unit is in, also when it came there while it did something else.</summary>
    public IReadOnlyList<AttackableTarget> Targets => targets;

    /// <summary>What a raised obstacle says to this unit, which is drawn accordingly from now on. None from anything else.</summary>
    public BlockingObstructionProximityResult? askObstacle(AttackableTarget target)
    {
        if (target.DynamicUnitBlockingObstacle is not { } obstacle) return null;
        if (unit.PathFollowData.Path is not { } path)
        {
            unit.logError("No path follow data found, cannot process enter target proximity volume");
            return null;
        }

        var result = obstacle.getObstructionProximityResult(unit, new(path, unit.PathFollowData.CurrentIndexOfPath));
        if (result is { } answer) onApproachAttackableDynamicObstruction(answer, target);
        else unit.logException($"Detected entry into obstacle [{target.Name}] volume but no approach result provided");
        return result;
    }

    /// <summary>The unit has met an obstacle: it may have to be drawn differently while it passes.</summary>
    public void onApproachAttackableDynamicObstruction(BlockingObstructionProximityResult result, AttackableTarget obstructionToAttack)
    {
        if (result.RenderLayerChangeDesc is not { } change || unit.SceneObject.getComponentInChildren<SpriteRenderer>(true) is null) return;
        renderLayerChange = change;
        switch (result.UnitRenderOrderChangeTiming)
        {
            case UnitRenderOrderChangeTiming.Immediately:
                passedObstacle = obstructionToAttack;
                overrideRenderOrder();
                break;
            case UnitRenderOrderChangeTiming.TriggeredByBlockingObstacle:
                if (passedObstacle == obstructionToAttack) break;
                passedObstacle = obstructionToAttack;
                obstructionToAttack.DynamicUnitBlockingObstacle?.OnUnitRenderOrderChangeCallback.add(
                    overrideRenderOrderAction ??= overrideRenderOrder);
                break;
            default:
                unit.logError($"Unsupported type [{result.UnitRenderOrderChangeTiming}]");
                break;
        }
    }

    public void enter(Collider other)
    {
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { } target) return;
        if (!targets.Contains(target)) targets.Add(target);
        unit.OnEnterTargetProximityVolumeCallback.invoke(target);
    }

    public void leave(Collider other)
    {
        if (targets.Count == 0 && !IsPassingObstacle) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { } target) return;
        targets.Remove(target);
        if (target == passedObstacle) restoreRenderOrder();
        unit.OnExitTargetProximityVolumeCallback.invoke(target);
    }

    public void forget()
    {
        targets.Clear();
        if (IsPassingObstacle) restoreRenderOrder();
    }

    private void overrideRenderOrder()
    {
        if (!IsPassingObstacle) return;
        unit.SceneObject.getOrCreateComponent<RendererGroupController>()
            .overrideRenderLayers(renderLayerChange, automaticallyRestoreLayersOnRelease: true);
    }

    private void restoreRenderOrder()
    {
        if (overrideRenderOrderAction is { } waiting)
            passedObstacle?.DynamicUnitBlockingObstacle?.OnUnitRenderOrderChangeCallback.remove(waiting);
        passedObstacle = null;
        unit.getComponent<RendererGroupController>()?.restoreAllRenderLayers();
    }
}
