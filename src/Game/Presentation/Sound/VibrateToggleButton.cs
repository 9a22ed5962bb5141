/*
 * Keeps a slider's colour in step with its state and asks the device manager to vibrate when it is
 * switched on. Both a drag and toggleVibrate end in the slider's change event.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the slider of its object switch vibration on and off. Hides it where nothing can vibrate.</summary>
public sealed class VibrateToggleButton : InjectableEnhancedBehaviour
{
    private const float OffAlpha = 0.4f;

    [InjectComponent] private Slider slider = null!;
    [InjectManager] private DeviceManager deviceManager = null!;

    private Colour vibrateOnColour;
    private Colour vibrateOffColour;

    public void toggleVibrate() => slider.Value = slider.Value < slider.Max ? slider.Max : slider.Min;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (!DeviceManager.IsVibrationSupported)
        {
            // Leaves before the handler is added, so a hidden slider never calls the device
            // manager.
            SceneObject.Active = false;
            return;
        }

        // Read before any change, since the handler replaces the slider's normal colour.
        vibrateOnColour = slider.Colours.Normal;
        vibrateOffColour = vibrateOnColour.withAlpha(OffAlpha);
        slider.Changed += _ => onSliderChange();
    }

    private void onSliderChange()
    {
        // Anything short of the maximum counts as off.
        var isOn = slider.Value >= slider.Max;
        var colour = isOn ? vibrateOnColour : vibrateOffColour;
        slider.Colours = slider.Colours with { Normal = colour, Highlighted = colour };
        if (isOn) deviceManager.vibrate();
    }
}
