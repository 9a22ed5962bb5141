using Redoubt.Engine;

namespace Redoubt;

/// <summary>A trigger volume of a level, such as below a roof, in which artillery can't hit enemies.</summary>
public sealed class ArtilleryExclusionZone : EnhancedBehaviour
{
    protected override void onTriggerEnter(Collider other) => mark(other, isInside: true);

    protected override void onTriggerExit(Collider other) => mark(other, isInside: false);

    private void mark(Collider other, bool isInside)
    {
        if (other.getComponent<EnemyUnit>()?.AttackableTarget is { } target) target.IsInArtilleryExclusionZone = isInside;
        else logError($"Expected to find enemy unit. Is [{other.Name}] in the wrong layer?");
    }
}
