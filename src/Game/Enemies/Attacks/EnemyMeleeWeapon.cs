using System.Numerics;

namespace Redoubt;

/// <summary>Claws, jaws, stings.</summary>
public sealed class EnemyMeleeWeapon : AnimationDrivenWeapon
{
    /// <summary>From the start of a strike until it is heard.</summary>
    public float fireAudioEffectDelaySeconds;

    public override bool IsRanged => false;

    public float FireAudioEffectDelaySeconds => fireAudioEffectDelaySeconds;

    public override bool canTargetBeHit(AttackableTarget target) => true;

    public override bool canTargetPositionBeHit(Vector3 position, float rangeBoostFraction) => true;

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<EnemyMeleeAttackingState>();
}
