using System.Numerics;

namespace Redoubt;

/// <summary>Thrown or dropped: it is drawn as belonging to the ground on which it lands.</summary>
public class BallisticExplosive : ExplosiveProjectile
{
    /// <summary>For whoever fires it, once it is known where it will land.</summary>
    public void applyRenderChangeForImpactArea(Vector3 impact) =>
        showAs(NavigationManager.Instance.getRenderChangeArea(impact, NavigationManager.Instance.DefaultAgentType));
}
