using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Lets the face of a button shrink while it is pressed and spring back. The button itself stays, so its edge can't slip from
/// under the finger.
/// </summary>
public sealed class PressMotion : Component
{
    private const float PressedSize = 0.96f;
    private const float Duration = 0.1f;

    private bool isPressed;
    private Tween motion;

    public Control? Control { get; set; }

    public RectTransform? Face { get; set; }

    protected override void onFrame()
    {
        if (!Control.exists() || !Face.exists() || isPressed == (Control.State == ControlState.Pressed)) return;
        isPressed = !isPressed;
        motion.kill();
        motion = Face.Transform.scaleTo(isPressed ? PressedSize : 1, Duration).withEase(isPressed ? Ease.OutQuad : Ease.OutBack).inRealTime();
    }

    protected override void onDisabled()
    {
        if (!isPressed) return;
        isPressed = false;
        motion.kill();
        if (Face.exists()) Face.Transform.LocalScale = new(1);
    }
}
