/*
 * Plays the object's particles on impact and gives their duration as its own, which can be read
 * only once onCreated has found the controller.
 */
namespace Redoubt;

public sealed class ParticleImpactEffect : ImpactEffect
{
    private ParticleSystemController particleSystemController = null!;

    public override float Duration => particleSystemController.Duration;

    public override void onImpact()
    {
        base.onImpact();
        particleSystemController.play();
    }

    protected override void onCreated()
    {
        base.onCreated();
        particleSystemController = getRequiredComponent<ParticleSystemController>();
    }
}
