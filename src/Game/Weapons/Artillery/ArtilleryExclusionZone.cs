using Redoubt.Engine;

namespace Redoubt;

/// <summary>A trigger volume of a level in which artillery can't hit enemies.</summary>
public sealed class ArtilleryExclusionZone : EnhancedBehaviour
{
    protected override void onTriggerEnter(Collider other) => mark(other, isInside: true);

    protected override void onTriggerExit(Collider other) => mark(other, isInside: false);

    private void mark(Collider other, bool isInside)
    {
        // Towers may stand in it, too.
        other.getComponent<EnemyUnit>()?.IsInArtilleryExclusionZone = isInside;
    }
}
