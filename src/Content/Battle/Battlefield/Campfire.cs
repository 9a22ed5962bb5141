namespace Redoubt.Content;

/// <summary>Burns from the start of the battle, and falls silent when somebody has trodden its flames out.</summary>
internal sealed class Campfire : EnhancedBehaviour
{
    private const float SilenceTime = 0.5f;

    private ParticleSystemController flames = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        flames = getRequiredComponent<ParticleSystemController>();
        flames.play();
    }

    protected override void onFrame()
    {
        if (flames.ParticleSystemLastPlayTime is not null) return;
        getRequiredComponent<SfxAudioClipPlayer>().fadeOut(SilenceTime);
        Enabled = false;
    }
}
