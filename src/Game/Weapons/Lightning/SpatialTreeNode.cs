using System.Numerics;

namespace Redoubt;

/// <summary>A target in a <see cref="SpatialTree"/>, which may die or even become another unit while lightning runs down the tree.</summary>
public sealed class SpatialTreeNode
{
    private AttackableTargetDesc target;

    public AttackableTarget Target => target.AttackableTarget;

    public Vector3 PositionOnTreeBuild { get; private set; }

    public SpatialTreeNode? Parent { get; private set; }

    public List<SpatialTreeNode> Children { get; } = [];

    public bool IsTargetAlive => !target.HasGenerationChanged && Target.CanBeAttacked;

    /// <summary>Where the target is, or else where it died or was last known.</summary>
    public Vector3 BestPosition
    {
        get
        {
            if (target.HasGenerationChanged) return PositionOnTreeBuild;
            return Target.CanBeAttacked ? Target.Position : Target.PositionOnDeath ?? PositionOnTreeBuild;
        }
    }

    /// <summary>For a bolt to hold on to.</summary>
    public LightningNode BoltEnd => IsTargetAlive ? Target : BestPosition;

    public void fill(AttackableTarget newTarget)
    {
        target = new(newTarget);
        PositionOnTreeBuild = newTarget.Position;
    }

    public void addChild(SpatialTreeNode child)
    {
        child.Parent = this;
        Children.Add(child);
    }

    public void clear()
    {
        target = default;
        Parent = null;
        Children.Clear();
    }
}
