using System.Numerics;

namespace Redoubt;

/// <summary>What the ranking of targets knows of one target.</summary>
public readonly record struct PrioritisableAttackableTarget(
    AttackableTarget AttackableTarget,
    bool IsAttacking,
    int AttackableLayerMask,
    Vector3 CachedPosition,
    float Health,
    float FullHealthValue,
    int SecondaryLayer,
    float TotalRemainingDistanceSqrAlongCurrentPath);
