using System.Numerics;

namespace Redoubt;

/// <summary>
/// Joins targets to their neighbours: two are neighbours when nobody else is nearer to both. The tree is used again and again
/// and keeps its nodes.
/// </summary>
public sealed class SpatialTree
{
    private readonly List<SpatialTreeNode> nodes = [];
    private readonly Stack<SpatialTreeNode> unusedNodes = [];

    public SpatialTreeNode RootNode => nodes[0];

    /// <param name="others">May contain the root as well.</param>
    public void build(AttackableTarget root, IReadOnlyList<AttackableTarget> others)
    {
        clear();
        add(root);
        for (var i = 0; i < others.Count; i++)
            if (others[i] != root) add(others[i]);

        // All neighbours are joined somehow, so each pass finds at least one of those that are left.
        var left = nodes.Count - 1 - addNeighbours(RootNode);
        while (left > 0)
            for (var i = 1; i < nodes.Count && left > 0; i++)
                if (nodes[i] is { Parent: not null, Children.Count: 0 } node) left -= addNeighbours(node);
    }

    public void clear()
    {
        foreach (var node in nodes)
        {
            node.clear();
            unusedNodes.Push(node);
        }

        nodes.Clear();
    }

    private void add(AttackableTarget target)
    {
        var node = unusedNodes.TryPop(out var unused) ? unused : new();
        node.fill(target);
        nodes.Add(node);
    }

    /// <summary>Takes those neighbours that belong to nobody yet, and returns their number.</summary>
    private int addNeighbours(SpatialTreeNode parent)
    {
        var before = parent.Children.Count;
        for (var i = 1; i < nodes.Count; i++)
            if (nodes[i] is { Parent: null } node && node != parent && areNeighbours(parent, node)) parent.addChild(node);
        return parent.Children.Count - before;
    }

    private bool areNeighbours(SpatialTreeNode one, SpatialTreeNode other)
    {
        var (from, to) = (one.PositionOnTreeBuild, other.PositionOnTreeBuild);
        var distance = Vector3.DistanceSquared(from, to);
        foreach (var node in nodes)
        {
            if (node == one || node == other) continue;
            var place = node.PositionOnTreeBuild;
            if (Vector3.DistanceSquared(from, place) < distance && Vector3.DistanceSquared(to, place) < distance) return false;
        }

        return true;
    }
}
