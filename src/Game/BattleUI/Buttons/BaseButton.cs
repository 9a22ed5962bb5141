using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What all buttons of the game have in common: they answer a click with a sound, and a refused one by shaking as well.</summary>
public abstract class BaseButton : CompRefEnhancedBehaviour
{
    private const float ShakeTime = 0.5f;

    private static readonly Vector3 shakeStrength = new(10, 0, 0);

    public AudioClip? successfulAudio;
    public AudioClip? invalidAudio;
    public AudioClip? toggleAudio;

    private UiAudioSourceController audioSourceController = null!;
    private Tween shakeTween;

    public Button Button => field ??= SceneObject.getComponentInChildren<Button>(includeInactive: true)!;

    public Image? ButtonImage
    {
        get => field ??= SceneObject.getComponentInChildren<Image>(includeInactive: true);
        set;
    }

    /// <summary>Another sound takes the place of the click's.</summary>
    public bool SuppressClickAudio { get; set; }

    /// <summary>Called once, at the next click that isn't refused.</summary>
    public Callback OnValidClickCallback { get; } = new();

    public virtual void activate(bool isActive) => SceneObject.Active = isActive;

    /// <summary>The player has clicked: does the button's work, or refuses.</summary>
    protected abstract void onClick();

    protected void onValidButtonClick()
    {
        if (!SuppressClickAudio) play(successfulAudio);
        OnValidClickCallback.invokeOnce();
    }

    protected void onInvalidButtonClick()
    {
        if (SceneObject.ActiveInHierarchy) play(invalidAudio);
        if (shakeTween.IsPlaying) return;
        // A paused battle's buttons shake as well.
        shakeTween = Transform.shakePosition(shakeStrength, ShakeTime, randomness: 0).inRealTime();
    }

    protected void playToggleAudio() => play(toggleAudio);

    protected override void onCreated()
    {
        base.onCreated();
        audioSourceController = getRequiredComponent<UiAudioSourceController>();
        Button.Clicked += onClick;
    }

    protected override void onEnabled() => Button.Enabled = true;

    protected override void onDisabled() => Button.Enabled = false;

    private void play(AudioClip? clip)
    {
        if (clip is not null) audioSourceController.playClipOnce(clip);
    }
}
