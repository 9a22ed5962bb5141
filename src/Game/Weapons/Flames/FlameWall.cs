using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A line of fire on the ground. It grows as long as burning fuel falls, and burns out from its beginning as fast as it grew.
/// </summary>
public sealed class FlameWall : BurnVolume
{
    /// <summary>Of the time that the flames of one place burn.</summary>
    public float shrinkDelayAFractionOfParticleDuration = 0.6f;

    /// <summary>Heard as long as it burns.</summary>
    public Audio? burningAudio;

    private CapsuleCollider capsule = null!;
    private float growStartTime;
    private float shrinkStartTime;
    private float averageGrowthRate;

    public bool IsBurning { get; private set; }

    /// <summary>The first point is where the wall begins, the others lie in front of it.</summary>
    public void growWallToIncludePoint(Vector3 position)
    {
        leaveScorchMark(position);
        var flames = ResourceManager.Instance.loadInstance(flameParticleTemplate!, position, Rotation).getRequiredComponent<ParticleSystemController>();
        var now = TimeManager.TimeSinceLevelLoaded;
        var length = Vector3.Distance(position, Position) + capsule.Radius;
        if (!IsBurning)
        {
            IsBurning = true;
            growStartTime = now;
            shrinkStartTime = now + flames.Duration * shrinkDelayAFractionOfParticleDuration;
            burningAudio?.playRandomLooped(SceneObject);
        }
        else if (now > growStartTime)
        {
            averageGrowthRate = (length - capsule.Radius) / (now - growStartTime);
        }

        setLength(length, length / 2);
    }

    public override void onRelease()
    {
        base.onRelease();
        burningAudio?.stop();
        IsBurning = false;
        averageGrowthRate = 0;
        setLength(capsule.Radius, 0);
    }

    protected override void onCreated()
    {
        base.onCreated();
        capsule = (CapsuleCollider)DamageVolumeCollider!;
        setLength(capsule.Radius, 0);
    }

    protected override void onFrame()
    {
        if (!IsBurning || TimeManager.TimeSinceLevelLoaded < shrinkStartTime) return;
        var left = capsule.Height - averageGrowthRate * TimeManager.DeltaTime;
        // A wall of one point never grew.
        if (averageGrowthRate <= 0 || left <= capsule.Radius) ResourceManager.Instance.release(SceneObject);
        else setLength(left, capsule.Centre.Z + (capsule.Height - left) / 2);
    }

    private void setLength(float length, float middle) => (capsule.Height, capsule.Centre) = (length, new(0, 0, middle));
}
