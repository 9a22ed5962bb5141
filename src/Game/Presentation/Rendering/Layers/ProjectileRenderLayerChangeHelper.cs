using System.Numerics;

namespace Redoubt;

/// <summary>
/// Belongs to a large target: a projectile's place in the drawing order depends on the side from which it comes, so that what
/// strikes the target's back isn't seen before it.
/// </summary>
public sealed class ProjectileRenderLayerChangeHelper : CompRefEnhancedBehaviour
{
    /// <summary>From the target to where the projectile comes from, relative to the level's ground. The nearest direction counts.</summary>
    public List<(Vector3 Direction, RenderLayerDesc Desc)> directionLinkedLayerDescs = [];

    /// <summary>None without entries. A single entry holds for all directions.</summary>
    public RenderLayerDesc? getRenderLayerDesc(Vector3 toLauncher)
    {
        var inLevel = Vector3.Transform(toLauncher, Quaternion.Inverse(SceneManager.Instance.BaseRotation));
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
