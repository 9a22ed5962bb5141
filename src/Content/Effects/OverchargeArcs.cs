using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows on a gun that the special attack of its tower goes on. The gun itself stays for the rest after it.</summary>
internal sealed class OverchargeArcs : CompRefEnhancedBehaviour
{
    private LightningRenderer lightning = null!;
    private Weapon gun = null!;

    protected override void onCreated()
    {
        base.onCreated();
        lightning = getRequiredComponent<LightningRenderer>();
        gun = SceneObject.getComponentInParents<Weapon>(includeSelf: false)!;
    }

    protected override void onFrame()
    {
        lightning.Start = Position;
        lightning.Strength = gun.FiringUnit is TowerUnit { IsSpecialAttackInProgress: true } ? 1 : 0;
    }
}
