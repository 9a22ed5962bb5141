/*
 * Flips the shared instant-charge flag of RechargeableButtonManager on a click, then reads it back
 * to write ON or OFF on its label. The label is looked up once, on first activation, and must
 * exist below the object.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A developer's button: abilities need no time to charge.</summary>
public sealed class ToggleInstantCharge : CompRefEnhancedBehaviour
{
    private const string LabelText = "Instant \n Charge \n";

    private TextLabel text = null!;

    public void onClick()
    {
        var manager = RechargeableButtonManager.Instance;
        manager.InstantChargeForTesting = !manager.InstantChargeForTesting;
        showState(manager.InstantChargeForTesting);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Inactive children are searched too, so a label that is hidden at this moment is still
        // found.
        text = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        showState(isOn: false);
    }

    private void showState(bool isOn) => text.Text = LabelText + (isOn ? "ON" : "OFF");
}
