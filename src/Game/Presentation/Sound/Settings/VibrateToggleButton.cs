/*
 * Ties a slider to the vibration call and shows its state by colour. A press on the row moves the
 * slider, and the slider's change event does the rest.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the slider in its row switch vibration on and off. Hides the row where nothing can vibrate.</summary>
public sealed class VibrateToggleButton : EnhancedBehaviour
{
    private const float OffAlpha = 0.4f;

    private Slider slider = null!;
    private Colour vibrateOnColour;
    private Colour vibrateOffColour;

    /// <summary>
    /// Needs the first activation, which finds the slider. One that stands partway goes to its
    /// maximum.
    /// </summary>
    public void toggleVibrate() => slider.Value = slider.Value < slider.Max ? slider.Max : slider.Min;

    /// <summary>Before anybody could press it.</summary>
    protected override void onCreated()
    {
        base.onCreated();
        if (!DeviceManager.IsVibrationSupported) SceneObject.Active = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        slider = SceneObject.getComponentInChildren<Slider>(includeInactive: true)!;
        vibrateOnColour = slider.Colours.Normal;
        vibrateOffColour = vibrateOnColour.withAlpha(OffAlpha);
        // Comes after the normal colour is read, as the handler overwrites that colour.
        slider.Changed += _ => onSliderChange();
    }

    private void onSliderChange()
    {
        // Only the far end counts as on: with a range of 0 to 1, 0.9 is still off.
        var isOn = slider.Value >= slider.Max;
        var colour = isOn ? vibrateOnColour : vibrateOffColour;
        slider.Colours = slider.Colours with { Normal = colour, Highlighted = colour };
        if (isOn) DeviceManager.Instance.vibrate();
    }
}
