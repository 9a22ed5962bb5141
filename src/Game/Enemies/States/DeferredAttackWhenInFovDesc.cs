using System.Numerics;

namespace Redoubt;

/// <summary>An attack on an obstacle that waits until the unit has turned far enough.</summary>
internal readonly record struct DeferredAttackWhenInFovDesc(AttackableTarget TargetToAttack, Vector3 DesiredForwardVector);
