using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Lets the face of a button go down while it is pressed. The button itself stays, so its edge can't slip from under the
/// finger.
/// </summary>
public sealed class PressMotion : Component
{
    private const float Depth = 2;
    private const float Duration = 0.08f;

    private float depth;

    public Control? Control { get; set; }

    public RectTransform? Face { get; set; }

    protected override void onFrame()
    {
        if (!Control.exists() || !Face.exists()) return;
        var wanted = Control.State == ControlState.Pressed ? Depth : 0;
        if (depth == wanted) return;
        var step = Depth * Time.RealDeltaTime / Duration;
        depth += Math.Clamp(wanted - depth, -step, step);
        Face.AnchoredPosition = new(0, -depth);
    }
}
