/*
 * Spawns a dust effect whenever the unit has moved 0.38 units from its last recorded step, on
 * alternating sides of its body.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Raises dust below its feet, left and right in turns.</summary>
internal sealed class HeavySteps : CompRefEnhancedBehaviour
{
    private const float Length = 0.38f;
    private const float SideOfFeet = 0.45f;

    private Vector3 lastStep;
    private float side = SideOfFeet;

    protected override void onFrame()
    {
        if (Vector3.DistanceSquared(Position, lastStep) < Length * Length) return;
        // Position and side advance even while the unit is hidden, so dust resumes in rhythm when
        // it reappears.
        lastStep = Position;
        side = -side;
        if (Unit is not { IsVisible: true } unit) return;
        ResourceManager.Instance.loadInstance(BattleEffects.WalkerDust, Position + BattleGround.offset(new(side, 0, 0.3f), unit.SnappedAngleAroundYAxis))
            .getComponent<ParticleEffect>()!.apply(null);
    }
}
