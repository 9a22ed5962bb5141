/*
 * Runs one burning pool from a single call to ignite, which starts the spread, flames, sounds and
 * scorch mark and schedules both the end of damage and the release. The spread tween drives the
 * collider's radius and the scale of the flames through one method, so what hurts and what is seen
 * grow together. onCreated has to run first, since it finds the components that ignite uses.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fuel on the ground that has caught fire: the flames spread from its middle, and die down together.</summary>
public sealed class NapalmPool : BurnVolume
{
    /// <summary>Units.</summary>
    private const float DamageRadius = 2;

    /// <summary>Seconds until the whole pool burns.</summary>
    private const float FlameSpreadTime = 1.5f;

    /// <summary>Seconds.</summary>
    private const float BurnTime = 15;

    // Of the burn time. The last flames hurt nobody.
    private const float EmissionPart = 0.5f;
    /// <summary>
    /// With 15 seconds of burn time, emission ends after 7.5 s, damage after about 7.9 s, and the
    /// release follows at about 8.8 s.
    /// </summary>
    private const float DamagePart = 1 / 1.9f;
    private const float LifePart = 1 / 1.7f;

    public Audio? ignitionAudio;
    public Audio? burningAudio;

    private readonly Action stopTriggeringAction;
    private ParticleSystemController flames = null!;
    private SphereCollider sphere = null!;
    private Tween spreading;
    private Tween end;

    public NapalmPool() => stopTriggeringAction = stopTriggering;

    public void ignite(Weapon weapon)
    {
        ParentWeapon = weapon;
        flames.Duration = BurnTime * EmissionPart;
        // The tween reads its start from the sphere's radius, so this has to come first for the
        // fire to grow from nothing.
        spread(0);
        spreading = Tweens.to(this, static pool => pool.sphere.Radius / DamageRadius, static (pool, part) => pool.spread(part), 1,
            FlameSpreadTime).boundTo(this);
        flames.play();
        ignitionAudio?.playRandom(SceneObject);
        burningAudio?.playRandomLooped(SceneObject);
        leaveScorchMark(Position);
        end = Tweens.after(BurnTime * DamagePart, stopTriggeringAction).boundTo(this);
        ResourceManager.Instance.release(SceneObject, BurnTime * LifePart);
    }

    public override void onRelease()
    {
        // Both tweens call back into the pool, so they are killed here in case the release comes
        // before they have run out.
        base.onRelease();
        spreading.kill();
        end.kill();
        burningAudio?.stop();
    }

    protected override void onCreated()
    {
        base.onCreated();
        flames = getRequiredComponent<ParticleSystemController>();
        sphere = (SphereCollider)DamageVolumeCollider!;
    }

    private void spread(float part)
    {
        sphere.Radius = DamageRadius * part;
        flames.ShapeScale = new(part);
    }
}
