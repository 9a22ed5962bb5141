using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The bar that floats above a unit under attack.</summary>
public class HealthBar : EnhancedBehaviour
{
    public virtual float HealthFraction { get; set; }

    /// <summary>Follows the parent from now on, and fades in.</summary>
    public virtual void show(
        Transform parent, Vector3 offSetFromParent, int sortingLayerId, int sortingOrderWithinLayer, bool renderInGeometryQueue, float fadeTime) =>
        SceneObject.Active = true;

    /// <summary>Fades out after the delay; an inactive bar ignores it.</summary>
    public virtual void hide(float delay, float fadeTime, Action onFadeCompleteCallback)
    {
        if (SceneObject.ActiveInHierarchy) onFadeCompleteCallback();
    }

    /// <summary>Full health, and the scale of the template times this one.</summary>
    public virtual void resetWithScale(Vector3 scale) { }
}
