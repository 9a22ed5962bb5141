/*
 * Runs one endless colour tween on the label that apply finds, and remembers the label's usual
 * colour so that restore can put it back on release.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the first text of its target glow up again and again, until it is released.</summary>
public sealed class LabelPulseEffect : Effect
{
    private const float PulseTime = 0.8f;

    public Colour pulseColour;

    private TextLabel? label;
    private Colour usualColour;
    private Tween pulse;

    public override void apply(SceneObject target)
    {
        // Ends an earlier pulse first; otherwise its half-changed colour would be stored as the
        // usual one.
        restore();
        label = target.getComponentInChildren<TextLabel>(includeInactive: false);
        if (label is null) return;
        usualColour = label.Colour;
        pulse = label.colourTo(pulseColour, PulseTime).withEase(Ease.InOutSine).withLoops(turnsBack: true).boundTo(this);
    }

    public override void onRelease()
    {
        base.onRelease();
        restore();
    }

    private void restore()
    {
        if (!pulse.IsPlaying) return;
        pulse.kill();
        if (label.exists()) label.Colour = usualColour;
    }
}
