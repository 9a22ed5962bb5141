using System.Numerics;

namespace Redoubt;

/// <summary>
/// Sits on an object of its own, which a unit takes from the pool and attaches to itself. How it fires is up to its
/// attacking state.
/// </summary>
public abstract partial class Weapon : CompRefEnhancedBehaviour, IDamageInflictor
{
    /// <summary>One value for each <see cref="ArmourClass"/>, in their order. The last one counts as the least.</summary>
    public float[] damageByArmourClass = new float[5];

    /// <summary>So much more do walls suffer than others with their armour.</summary>
    public float damageToWallsMultiplier = 1;

    /// <summary>How often the sound of a shot is heard, and the seconds between.</summary>
    public int numberOfFireRepetitions = 1;

    public float delayBetweenFireRepetitions = 0.2f;

    /// <summary>How far ahead of a moving target the weapon aims.</summary>
    public Optional<float> fireAheadOfTargetInSeconds;

    public float BarrelLength { get; set; } = 0.5f;

    /// <summary>Before upgrades.</summary>
    public Range BaseRange { get; set; }

    public Range Range => BaseRange with { Max = BaseRange.Max * RangeUpgradeBoostMultiplier };

    public bool ShouldFireAheadOfTarget => fireAheadOfTargetInSeconds.HasValue;

    public float FireAheadOfTargetInSeconds => fireAheadOfTargetInSeconds.Value;

    public virtual bool IsRanged => true;

    public virtual DamageType DamageType => DamageType.Discrete;

    /// <summary>Shots a second; none when they follow an animation.</summary>
    public abstract float? RateOfFire { get; }

    public virtual int MultipleShotDamageMultiplier => 1;

    /// <summary>A boost for a time, on top of the upgrades.</summary>
    public float DamageBoostCoefficient { get; set; } = 1;

    public float DamageUpgradeBoostMultiplier { get; set; } = 1;

    public float RangeUpgradeBoostMultiplier { get; set; } = 1;

    public float RateOfDamageApplicationBoostMultiplier { get; set; } = 1;

    /// <summary>The unit that the weapon is attached to.</summary>
    public Unit? FiringUnit { get; private set; }

    public Callback<Unit> OnWeaponParentedCallback { get; } = new();

    /// <summary>From a point on the ground up to the height of the weapon.</summary>
    public Vector3 GroundPlaneNormalOffset => SceneManager.Instance.BaseUpVector * SceneManager.Instance.getDistanceToGroundPlane(Position);

    public float getDamageToApply(AttackableTarget target) =>
        damageByArmourClass[(int)target.ArmourClass] * DamageUpgradeBoostMultiplier * DamageBoostCoefficient
        * (target.isInSecondaryLayer(SecondaryLayer.FortificationWall) ? damageToWallsMultiplier : 1);

    /// <summary>False for kinds that its tower never attacks: artillery spares flyers, however low they fly.</summary>
    public bool isMeantFor(AttackableTarget target) =>
        FiringUnit is not OffensiveUnit unit || unit.canIAttackLayer(target.SecondaryLayerAsInt);

    /// <summary>From the damage to the strongest armour to that without any, as shown to the player.</summary>
    public Range getDamageRange() =>
        new Range(damageByArmourClass[^1], damageByArmourClass[0]) * (DamageUpgradeBoostMultiplier * MultipleShotDamageMultiplier);

    public void resetUpgrades() =>
        DamageUpgradeBoostMultiplier = RangeUpgradeBoostMultiplier = RateOfDamageApplicationBoostMultiplier = 1;

    public virtual float getSecondsToFireAheadOfTarget(Vector3 targetPosition) => FireAheadOfTargetInSeconds;

    /// <summary>A state that attacks with this weapon, ready to be given its target.</summary>
    public AttackingTargetState getAttackingState(UnitStateManager unitStateManager)
    {
        var attack = createAttack(unitStateManager);
        attack.withWeapon(this);
        return attack;
    }

    /// <summary>For the unit to call when it has attached the weapon.</summary>
    public virtual void onWeaponParented(Unit parent, bool isPrimaryWeapon)
    {
        if (FiringUnit == parent) return;
        FiringUnit = parent;
        prepareAttacks(parent, isPrimaryWeapon);
        OnWeaponParentedCallback.invoke(parent);
    }

    /// <summary>The tower stands in its place and begins to watch.</summary>
    public virtual void onWeaponInPosition(TowerUnit tower) { }

    /// <summary>The attacking state faces its target and is about to fire.</summary>
    public virtual void onAttackSequenceStart(AttackableTarget? target, Vector3 attackPosition) { }

    public virtual void onAttackSequenceEnd() { }

    /// <summary>
    /// The unit goes to the pool and keeps the weapon for its next life, upgrades included. Overrides drop here, not in
    /// <see cref="onRelease"/>, what belongs to one life only. May come twice for one life.
    /// </summary>
    public virtual void onFiringUnitRelease() => DamageBoostCoefficient = 1;

    public override void onRelease()
    {
        base.onRelease();
        onFiringUnitRelease();
        resetUpgrades();
    }

    /// <summary>The kind of state that attacks with this weapon.</summary>
    protected abstract AttackingTargetState createAttack(UnitStateManager states);

    /// <summary>Makes the states in advance that attack with this weapon.</summary>
    protected virtual void prepareAttacks(Unit parent, bool isPrimaryWeapon)
    {
        UnitStateManager? states = isPrimaryWeapon ? parent.UnitPrimaryStateManager : parent.UnitSecondaryStateManager;
        // One may be queued while the other runs.
        states?.park(createAttack(states), createAttack(states));
    }

    /// <summary>
    /// A point as far away as the one given, but in the direction that the unit's picture shows, so that the gun and the
    /// picture agree.
    /// </summary>
    protected Vector3 calculatedPositionAtSnappedRotationAngle(Vector3 lookPosition)
    {
        var direction = SceneManager.Instance.getLookVectorFromAngleAroundYAxis(FiringUnit!.SnappedAngleAroundYAxis);
        return Position + direction * Vector3.Distance(lookPosition, Position) + GroundPlaneNormalOffset;
    }
}
