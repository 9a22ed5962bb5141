/*
 * Starts lightning, particles and sound together when initialise is called, which needs the
 * components found in onCreated.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A ball of lightning, which crackles and grows until it is released.</summary>
public sealed class PlasmaLightningBallController : CompRefEnhancedBehaviour
{
    private const float GrowingTime = 0.4f;

    public Audio? crackleAudio;

    private ParticleSystemController particleSystemController = null!;
    private LightningRenderer lightning = null!;

    public void initialise()
    {
        // Read only once, so the ball must be in its place before this call.
        lightning.Start = Position;
        lightning.Strength = 0;
        // Strength rises from the 0 set above to 1.5 within 0.4 seconds.
        Tweens.to(this, static ball => ball.lightning.Strength, static (ball, value) => ball.lightning.Strength = value, 1.5f, GrowingTime);
        particleSystemController.play();
        crackleAudio?.playRandom(SceneObject);
    }

    protected override void onCreated()
    {
        base.onCreated();
        particleSystemController = getRequiredComponent<ParticleSystemController>();
        lightning = getRequiredComponent<LightningRenderer>();
    }
}
