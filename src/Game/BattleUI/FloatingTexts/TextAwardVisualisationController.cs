/*
 * Shows a pooled text in the colour for a gain or a loss. Both public display methods lead to
 * display, which scales the text up and starts a delay; when that has passed, fadeOutAction fades
 * it, and the end of the fade releases the object. onRelease stops what still runs and restores
 * scale and opacity for the next use.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells for a moment what the player has just won or lost.</summary>
public sealed class TextAwardVisualisationController : CompRefEnhancedBehaviour
{
    private const float ScaleUpTime = 0.3f;

    private const float FadeOutTime = 0.5f;

    public float fadeDelayTime = 0.4f;

    /// <summary>World units by which it floats up meanwhile.</summary>
    public float rise;

    public Colour powerUpColour;
    public Colour powerDownColour;

    private readonly Action fadeOutAction;
    private readonly Action releaseAction;
    private ScaleController scaleController = null!;
    private GraphicsFadeController graphicsFadeController = null!;
    private TextLabel textLabel = null!;
    private Tween fadeDelay;
    private Tween rising;

    public TextAwardVisualisationController()
    {
        releaseAction = () => ResourceManager.Instance.release(SceneObject);
        // The fade controller is looked up when the action runs, so the constructor can build this
        // before onCreated has set the field.
        fadeOutAction = () => graphicsFadeController.fadeOut(FadeOutTime, releaseAction);
    }

    public void displayAwardAddedVisualisation(ReadOnlySpan<char> powerUpText) => display(powerUpText, powerUpColour);

    public void displayAwardRemovedVisualisation(ReadOnlySpan<char> powerDownText) => display(powerDownText, powerDownColour);

    public override void onRelease()
    {
        base.onRelease();
        fadeDelay.kill();
        rising.kill();
        scaleController.abortAll();
        scaleController.setScale(Vector3.One);
        graphicsFadeController.setAlpha(1);
    }

    protected override void onCreated()
    {
        base.onCreated();
        scaleController = new(Transform);
        graphicsFadeController = getRequiredComponent<GraphicsFadeController>();
        textLabel = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
    }

    private void display(ReadOnlySpan<char> text, Colour colour)
    {
        textLabel.set(text);
        textLabel.Colour = colour;
        // The delay below starts together with this growth, not after it: with 0.4 seconds the
        // text is at full size for 0.1 before it fades.
        scaleController.scale(Vector3.Zero, Vector3.One, ScaleUpTime);
        fadeDelay = Tweens.after(fadeDelayTime, fadeOutAction).boundTo(this);
        // The target is worked out from the present height, so the object must be in place before
        // display is called. The rise ends with the fade, after 0.4 + 0.5 = 0.9 seconds by
        // default.
        if (rise != 0) rising = Transform.moveYTo(Position.Y + rise, fadeDelayTime + FadeOutTime).withEase(Ease.OutQuad);
    }
}
