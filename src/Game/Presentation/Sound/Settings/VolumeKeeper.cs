namespace Redoubt;

/// <summary>Saves the volumes when the sliders on its object go out of sight.</summary>
public sealed class VolumeKeeper : EnhancedBehaviour
{
    private AudioSettings? saved;

    protected override void onEnabled()
    {
        base.onEnabled();
        saved = AudioManager.getCurrentAudioSettings();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        var settings = AudioManager.getCurrentAudioSettings();
        if (settings != saved) PersistenceManager.save(settings);
    }
}
