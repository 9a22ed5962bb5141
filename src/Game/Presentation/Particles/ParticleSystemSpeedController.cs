using Redoubt.Engine;

namespace Redoubt;

/// <summary>Makes the particles of one explosion fly faster.</summary>
public sealed class ParticleSystemSpeedController : EnhancedBehaviour
{
    private ParticleValue originalStartSpeed;

    /// <summary>Authored with a range of start speeds.</summary>
    public ParticleSystem particleSystemToControl = null!;

    /// <summary>Until the release; boosts don't add up.</summary>
    public void boostStartSpeed(float boostMultiplier) => particleSystemToControl.StartSpeed = ParticleValue.between(
        originalStartSpeed.ConstantMin * boostMultiplier, originalStartSpeed.Constant * boostMultiplier);

    public override void onRelease()
    {
        base.onRelease();
        particleSystemToControl.StartSpeed = originalStartSpeed;
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalStartSpeed = particleSystemToControl.StartSpeed;
    }
}
