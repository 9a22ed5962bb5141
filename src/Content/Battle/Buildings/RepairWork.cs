/*
 * Compares the command centre's quick repair with what is shown in each frame, and starts or stops
 * the particles only when the two differ, so a running effect isn't started over and over.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows for how long the command centre repairs itself faster.</summary>
internal sealed class RepairWork : EnhancedBehaviour
{
    private ParticleSystemController particles = null!;
    private bool isShown;

    protected override void onCreated()
    {
        base.onCreated();
        particles = getRequiredComponent<ParticleSystemController>();
    }

    protected override void onFrame()
    {
        if (isShown == CommandCentreManager.Instance.IsQuickRepairInProgress) return;
        isShown = !isShown;
        if (isShown) particles.play();
        else particles.stop();
    }
}
