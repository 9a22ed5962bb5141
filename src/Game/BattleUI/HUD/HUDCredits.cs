/*
 * Keeps the credits text in step with ScoreManager, whose two callbacks are hooked up on first
 * activation. A change of credits ends in setText, and a gain punches the scale first; a refused
 * purchase punches and flashes the colour without touching the number. The scale and colour noted
 * at the start are the base for these effects.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player can spend. It jumps when he earns something, and flashes when he can't afford something.</summary>
public sealed class HUDCredits : EnhancedBehaviour
{
    /// <summary>Seconds up and down again.</summary>
    private const float PunchPeriod = 0.2f;
    private const float PunchScaleFactor = 1.2f;

    private const float PulseTime = 0.1f;

    private TextLabel creditsText = null!;
    private int currentCredits;
    /// <summary>
    /// Noted once, before a punch can run, so that a punch begun during another doesn't take a
    /// half-grown size as its base.
    /// </summary>
    private Vector3 originalLocalScale;
    private Colour originalColor;
    private ScaleController scalePunchController = null!;
    private ColourController colorPulseController = null!;
    private int lastPunchFrame;

    /// <summary>Of the flash.</summary>
    public Colour ValidationColor { get; set; } = new(1, 0, 0);

    public void onCreditsChanged(int newCreditValue)
    {
        // Has to come before setText, which overwrites the old value: 100 to 130 punches, 130 to
        // 80 only changes the text.
        if (newCreditValue > currentCredits) punchScale();
        setText(newCreditValue);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        creditsText = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        (originalLocalScale, originalColor) = (creditsText.Transform.LocalScale, creditsText.Colour);
        scalePunchController = new(creditsText.Transform);
        colorPulseController = new(creditsText);
        // Goes past onCreditsChanged, as the starting credits would look like a gain over 0.
        setText(ScoreManager.Instance.Credits);
        ScoreManager.Instance.OnCreditsChangeCallback.add(onCreditsChanged);
        ScoreManager.Instance.OnInsufficientCreditsValidationCallback.add(validationPulse);
    }

    private void setText(int creditValue)
    {
        currentCredits = creditValue;
        creditsText.set($"{creditValue}");
    }

    /// <summary>Once for all who die in a frame.</summary>
    private void punchScale()
    {
        // If two rewards come in one frame, 100 to 110 to 120, the text is set twice but the punch
        // starts once.
        if (lastPunchFrame == TimeManager.FrameCount) return;
        lastPunchFrame = TimeManager.FrameCount;
        scalePunchController.pulse(originalLocalScale, originalLocalScale * PunchScaleFactor, PunchPeriod);
    }

    private void validationPulse()
    {
        punchScale();
        colorPulseController.pulse(ValidationColor, originalColor, PulseTime);
    }
}
