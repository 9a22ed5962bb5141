using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps an attached effect in its place on the unit while the unit turns.</summary>
public class MaintainOffsetsRelativeToParentUnit : CompRefEnhancedBehaviour
{
    /// <summary>The local offset turns with the unit, the world offset doesn't.</summary>
    public virtual void onParented(Transform parent, Vector3 localOffset, Vector3 worldOffset) { }
}
