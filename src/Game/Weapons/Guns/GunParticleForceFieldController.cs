using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays its force field along each shot that the gun above it is seen to fire, for smoke and dust to feel it.</summary>
public sealed class GunParticleForceFieldController : CompRefEnhancedBehaviour
{
    /// <summary>The size of the field in lengths of the shot.</summary>
    private const float ForceFieldSizeGunTargetMultiplier = 1;

    /// <summary>Seconds for which the field outlasts the shot.</summary>
    public float disableDelayAfterImpact = 1;

    private ParticleForceField particleSystemForceField = null!;
    private float disableTime;

    protected override void onCreated()
    {
        base.onCreated();
        particleSystemForceField = getRequiredComponent<ParticleForceField>();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (getComponentInFirstParent<TowerGun>() is not { } gun) return;
        gun.OnProjectileLaunchCallback.add(onLaunch);
        gun.OnProjectileImpactCallback.add(onImpact);
        SceneObject.Active = false;
    }

    protected override void onFrame()
    {
        if (TimeManager.TimeSinceLevelLoaded >= disableTime) SceneObject.Active = false;
    }

    private void onLaunch(Vector3 start, Vector3 end)
    {
        var back = start - end;
        Position = (start + end) / 2;
        Rotation = Rotations.look(Vector3.Cross(back, SceneManager.Instance.BaseUpVector), back);
        var size = back.Length() * ForceFieldSizeGunTargetMultiplier;
        if (particleSystemForceField.Shape == ParticleForceShape.Cylinder) particleSystemForceField.Length = size;
        else particleSystemForceField.EndRange = size;
        disableTime = float.PositiveInfinity;
        SceneObject.Active = true;
    }

    private void onImpact() => disableTime = TimeManager.TimeSinceLevelLoaded + disableDelayAfterImpact;
}
