using System.Numerics;

namespace Redoubt;

/// <summary>Chooses where a projectile stands in the drawing order by the way it flies.</summary>
public sealed class ProjectileRenderLayerChangeHelper : CompRefEnhancedBehaviour
{
    /// <summary>Ways relative to the level's ground, and what belongs to them. The nearest way counts.</summary>
    public List<(Vector3 Direction, RenderLayerDesc Desc)> directionLinkedLayerDescs = [];

    /// <summary>None without entries. A single entry holds for all ways.</summary>
    public RenderLayerDesc? getRenderLayerDesc(Vector3 flightDirection)
    {
        var inLevel = Vector3.Transform(flightDirection, Quaternion.Inverse(SceneManager.BaseRotation));
        RenderLayerDesc? nearest = null;
        var best = float.NegativeInfinity;
        foreach (var (direction, desc) in directionLinkedLayerDescs)
        {
            var score = Vector3.Dot(direction, inLevel);
            if (score <= best) continue;
            (nearest, best) = (desc, score);
        }

        return nearest;
    }
}
