/*
 * Connects a tower with its child objects on creation. The far range, and the near one if there is
 * one, report targets that enter and leave; the far one reports obstructions too, and the weapon
 * found among the children becomes the primary one. The children must therefore be there before
 * onCreated runs. The constructor settles what the tower counts as, what it may attack and whom it
 * prefers.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A unit that stays in its place and knows who is in the range of its weapon. Both are its children.</summary>
internal class WatchingTower : OffensiveUnit
{
    protected WatchingTower()
    {
        SecondaryLayer = SecondaryLayer.PlayerTowerUnit;
        attackableSecondaryLayerMask = SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit;
        Prioritisation.PrimaryTargetPrioritisationStrategies = [TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath];
    }

    public override void suppressOffensiveCapabilities(bool playDisabledAudio)
    {
        NumberOfCurrentOffensiveSuppressionRequests++;
        IsWeaponsFree = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        var far = findRange(GlobalLayers.playerUnitWeaponMaxRange)!;
        far.OnTriggerEnterCallbacks.add(onTargetEnterMaxAttackRange);
        far.OnTriggerExitCallbacks.add(onTargetLeaveMaxAttackRange);
        // The near range may be missing, while the far one and its obstruction dispatcher are
        // required.
        if (findRange(GlobalLayers.playerUnitWeaponMinRange) is { } near)
        {
            near.OnTriggerEnterCallbacks.add(onTargetEnterMinAttackRange);
            near.OnTriggerExitCallbacks.add(onTargetLeaveMinAttackRange);
        }

        var obstructions = far.getComponent<ObstructionTriggerEventDispatcher>()!;
        obstructions.OnTriggerEnterCallbacks.add(onObstructionEnterMaxAttackRange);
        obstructions.OnTriggerExitCallbacks.add(onObstructionExitMaxAttackRange);
        CurrentPrimaryWeapon = SceneObject.getComponentInChildren<Weapon>(includeInactive: false);
        CurrentPrimaryWeapon!.onWeaponParented(this, isPrimaryWeapon: true);
    }

    /// <summary>
    /// Both ranges carry the same kind of dispatcher, so the layer is what tells them apart. Gives
    /// null if no active child has it on that layer.
    /// </summary>
    private AttackableTargetTriggerEventDispatcher? findRange(int layer) =>
        SceneObject.getComponentInChildrenOrSelf<AttackableTargetTriggerEventDispatcher>(layer, includeInactive: false);
}
