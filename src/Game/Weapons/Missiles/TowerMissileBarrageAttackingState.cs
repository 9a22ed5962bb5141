using Redoubt.Engine;

namespace Redoubt;

/// <summary>Each rocket is for one of the enemies that were there at the start, or for a part of the road.</summary>
public sealed class TowerMissileBarrageAttackingState : BarrageAttackingState
{
    private const int MostTargets = 20;

    /// <summary>Flyers count as well.</summary>
    private const float HeightOfArea = 5;

    private static readonly Collider[] collidersTemp = new Collider[MostTargets];

    private readonly List<AttackableTargetDesc> attackableTargets = [];

    protected override float ProjectileBlastRadius => Weapon.ProjectileBlastRadius;

    private new TowerMissileLauncher Weapon => (TowerMissileLauncher)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (IsCurrent) findTargets();
    }

    protected override void fire(int shot)
    {
        if (findTarget(shot) is { } target) Weapon.fire(target);
        else if (ImpactLocations.Count == 0) Weapon.fire(LocationToAttack!.Value);
        else if (ImpactLocations[shot % ImpactLocations.Count] is { } location) Weapon.fire(location);
        onInflictingDamageComplete();
    }

    private void findTargets()
    {
        attackableTargets.Clear();
        var sceneManager = SceneManager.Instance;
        var ground = sceneManager.getClosestPointOnGround(LocationToAttack!.Value);
        var top = ground + sceneManager.BaseUpVector * HeightOfArea;
        var count = Physics.overlapCapsule(ground, top, BarrageRadius, Layers.mask(GlobalLayers.enemyUnit), collidersTemp);
        var colliders = collidersTemp.AsSpan(0, count);
        foreach (var collider in colliders)
            if (collider.getComponent<AttackableTarget>() is { } target) attackableTargets.Add(new(target));

        // Else they would keep a battlefield in memory that was left long ago.
        colliders.Clear();
    }

    /// <summary>They take turns, the outermost first.</summary>
    private AttackableTarget? findTarget(int shot)
    {
        var count = attackableTargets.Count;
        if (count == 0) return null;
        var desc = attackableTargets[shot < count ? count - 1 - shot : (shot + 1) % count];
        return desc is { HasGenerationChanged: false, AttackableTarget: { CanBeAttacked: true } target } ? target : null;
    }
}
