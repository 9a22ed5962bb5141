/*
 * Draws a line through two or three world points with the effect's LineRenderer and can fade the
 * effect out after a time. Its owner places the points with draw and makes the line visible with
 * show. A timer started there leads to the fade, which is given the constructor's callback to
 * report its end. The owner calls stop on release or when disabled, so that no timer or fade runs
 * on into the next use.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The line from a highlight to its button or label, and the way in which all of it goes.</summary>
public sealed class HighlightLine
{
    private const float FadeOutPeriod = 0.5f;

    /// <summary>Above what it points at.</summary>
    private static readonly Vector3 offset = new(0, 0, -0.2f);

    private readonly LineRenderer lineRenderer;
    private readonly FadeableLineRenderer fadeableLineRenderer;
    private readonly GraphicsFadeController? graphicsFadeController;
    private readonly GraphicFlicker? graphicFlicker;
    private readonly Action fadeOutAction;
    private Tween displayTime;

    public HighlightLine(EnhancedBehaviour effect, Action onFadedOut)
    {
        lineRenderer = effect.getRequiredComponent<LineRenderer>();
        lineRenderer.SortingOrder = 1;
        fadeableLineRenderer = effect.SceneObject.getOrCreateComponent<FadeableLineRenderer>();
        graphicsFadeController = effect.getComponent<GraphicsFadeController>();
        graphicFlicker = effect.getComponent<GraphicFlicker>();
        // The flicker is switched off before the fade begins, and show switches it on again.
        // onFadedOut goes through the fade controller, so an effect relies on having one to hear
        // of the end.
        fadeOutAction = () =>
        {
            graphicFlicker?.Enabled = false;
            graphicsFadeController?.fadeOut(FadeOutPeriod, onFadedOut);
        };
    }

    public bool IsVisible
    {
        set => lineRenderer.Enabled = value;
    }

    /// <param name="displayTime">Seconds until all fades out; none to stay.</param>
    public void show(Optional<float> displayTime = default)
    {
        // Comes first, so that a timer left from an earlier show can't cut this one short.
        stop();
        IsVisible = true;
        fadeableLineRenderer.setAlpha(1);
        graphicFlicker?.Enabled = true;
        if (displayTime.HasValue) this.displayTime = Tweens.after(displayTime.Value, fadeOutAction).boundTo(lineRenderer);
    }

    public void draw(Vector3 first, Vector3 second) => lineRenderer.setPoints(first + offset, second + offset);

    public void draw(Vector3 first, Vector3 second, Vector3 third) =>
        lineRenderer.setPoints(first + offset, second + offset, third + offset);

    public void stop()
    {
        displayTime.kill();
        graphicsFadeController?.abortAll();
    }
}
