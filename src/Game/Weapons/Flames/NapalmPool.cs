using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fuel on the ground that has caught fire: the flames spread from its middle, and die down together.</summary>
public sealed class NapalmPool : BurnVolume
{
    // Of the burn time. The last flames hurt nobody.
    private const float EmissionPart = 0.5f;
    private const float DamagePart = 1 / 1.9f;
    private const float LifePart = 1 / 1.7f;

    /// <summary>Units.</summary>
    public float damageRadius = 2;

    /// <summary>Seconds until the whole pool burns.</summary>
    public float flameSpreadTime = 1.5f;

    /// <summary>Seconds.</summary>
    public float burnTime = 15;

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
        flames.Duration = burnTime * EmissionPart;
        spread(0);
        spreading = Tweens.to(this, static pool => pool.sphere.Radius / pool.damageRadius, static (pool, part) => pool.spread(part), 1,
            flameSpreadTime).boundTo(this);
        flames.play();
        ignitionAudio?.playRandom(SceneObject);
        burningAudio?.playRandomLooped(SceneObject);
        leaveScorchMark(Position);
        end = Tweens.after(burnTime * DamagePart, stopTriggeringAction).boundTo(this);
        ResourceManager.Instance.release(SceneObject, burnTime * LifePart);
    }

    public override void onRelease()
    {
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
        sphere.Radius = damageRadius * part;
        flames.ShapeScale = new(part);
    }
}
