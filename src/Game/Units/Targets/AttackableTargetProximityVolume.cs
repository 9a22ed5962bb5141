namespace Redoubt;

/// <summary>A trigger volume around a target of the player's side; enemies react when they come into it.</summary>
public sealed class AttackableTargetProximityVolume : EnhancedBehaviour, ISecondaryLayer
{
    public AttackableTarget? AttackableTarget { get; private set; }

    public int SecondaryLayerAsInt => (int)SecondaryLayer.TargetProximity;

    protected override void onCreated()
    {
        base.onCreated();
        AttackableTarget = getComponentInSelfOrFirstParent<AttackableTarget>();
    }
}
