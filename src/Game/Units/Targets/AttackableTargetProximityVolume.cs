namespace Redoubt;

/// <summary>A trigger volume around a target of the player's side; enemies react when they come into it.</summary>
public sealed class AttackableTargetProximityVolume : EnhancedBehaviour, ISecondaryLayer
{
    public SecondaryLayer secondaryLayer = SecondaryLayer.TargetProximity;

    public AttackableTarget? AttackableTarget { get; private set; }

    public int SecondaryLayerAsInt => (int)secondaryLayer;

    protected override void onCreated()
    {
        base.onCreated();
        AttackableTarget = getComponentInSelfOrFirstParent<AttackableTarget>();
    }
}
