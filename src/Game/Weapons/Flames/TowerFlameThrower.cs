using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Throws a jet of fire. Whoever is in its way burns, not only the target.</summary>
public sealed class TowerFlameThrower : Weapon, IDamageVolumeInflictor, IUpgradeableRateOfDamageApplication
{
    /// <summary>Of the radius of the jet: so much further do enemies burn whose middle is in range.</summary>
    private const float ExtraLength = 0.3f;

    private const float WayBetweenGroundFires = 0.6f;

    /// <summary>The jet is as long as the weapon's range then.</summary>
    private const float FlameParticleLifeTimeCoefficient = 0.24f;

    /// <summary>How fast those in the way begin to burn, compared with the flight of the flames.</summary>
    private const float FlameScaleTimeCoefficient = 0.5f;

    /// <summary>Left on the ground below the targets. It is seen only: whoever stands there burns by the jet.</summary>
    public Template? groundFireTemplate;

    private readonly BurningTargets inside;
    private FlameVolume[] flameVolumes = [];
    private ParticleSystemController jet = null!;
    private float flamePropagationTime;
    private Vector3 lastGroundFire;

    public TowerFlameThrower() => inside = new(this);

    public Weapon ParentWeapon => this;

    public override DamageType DamageType => DamageType.Continuous;

    public override float? RateOfFire => null;

    /// <summary>Whether there are targets that the jet doesn't get past.</summary>
    public bool CanBeObstructed { get; private set; }

    public float RateOfDamageApplicationUpgradeBoostMultiplier
    {
        set => RateOfDamageApplicationBoostMultiplier = value;
    }

    public override void onWeaponInPosition(TowerUnit tower)
    {
        base.onWeaponInPosition(tower);
        jet.ParticleSystemStartLife = Range.Max * FlameParticleLifeTimeCoefficient;
        flamePropagationTime = Range.Max / jet.MaxStartSpeed * FlameScaleTimeCoefficient;
        var height = SceneManager.Instance.getDistanceToGroundPlane(Position);
        foreach (var volume in flameVolumes) volume.place(height / 2);
        resetWeaponRange();
    }

    public override void onAttackSequenceStart(AttackableTarget? target, Vector3 attackPosition)
    {
        jet.play();
        scaleFlameVolumes(1);
        if (CanBeObstructed) jet.IsParticleCollisionEnabled = target is { IsParticleObstruction: true };
    }

    public override void onAttackSequenceEnd()
    {
        jet.stop();
        scaleFlameVolumes(0);
        if (CanBeObstructed) jet.IsParticleCollisionEnabled = false;
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        stopTriggering();
    }

    /// <summary>The jet points where the tower does. A target that stops the flames protects whoever is behind it.</summary>
    public void aim(AttackableTarget target)
    {
        var level = SceneManager.Instance;
        var direction = level.getLookVectorFromAngleAroundYAxis(FiringUnit!.CurrentAngleAroundYAxis);
        Rotation = Rotations.look(direction, level.BaseUpVector);
        var ground = level.getClosestPointOnGround(target.AttackPosition);
        setFireTo(ground);
        if (!CanBeObstructed || !target.IsParticleObstruction) return;
        var way = ground - Position;
        if (Physics.rayCast(Position, way, Range.Max, Layers.mask(GlobalLayers.particleObstruction), out var hit)) limitFlameToRange(hit.Distance);
    }

    public void resetWeaponRange() => limitFlameToRange(Range.Max + (flameVolumes.Length > 0 ? flameVolumes[0].Radius * ExtraLength : 0));

    public void onDamageVolumeEnter(Collider other)
    {
        if (other.getComponent<AttackableTarget>() is { } target) inside.add(target);
    }

    public void onDamageVolumeExit(Collider other)
    {
        if (other.getComponent<AttackableTarget>() is { } target) inside.remove(target);
    }

    public void stopTriggering()
    {
        foreach (var volume in flameVolumes) volume.scaleTo(0, 0);
        inside.removeAll();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<TowerFlameThrowerAttackingState>();

    protected override void onCreated()
    {
        base.onCreated();
        jet = SceneObject.getComponentInChildren<ParticleSystemController>(includeInactive: false)!;
        CanBeObstructed = jet.IsParticleCollisionEnabled;
        var triggers = new List<CapsuleCollider>();
        SceneObject.getComponentsInChildren(triggers, includeInactive: false);
        flameVolumes = [.. triggers.Select(trigger => new FlameVolume(trigger))];
    }

    protected override void onDisabled() => inside.removeAll();

    private void setFireTo(Vector3 place)
    {
        if (groundFireTemplate is null || Vector3.Distance(place, lastGroundFire) < WayBetweenGroundFires) return;
        lastGroundFire = place;
        ResourceManager.Instance.loadInstance(groundFireTemplate, place);
    }

    private void limitFlameToRange(float length)
    {
        foreach (var volume in flameVolumes) volume.setLength(length);
    }

    private void scaleFlameVolumes(float scale)
    {
        foreach (var volume in flameVolumes) volume.scaleTo(scale, flamePropagationTime);
    }
}
