using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A call-out: marks a unit and names it on a label beside it, towards the middle of the screen and always in view. Goes after
/// a while.
/// </summary>
public sealed class SpriteHighlightWithTextLabelEffect : SpriteHighlightEffect, IDesiredPositionController
{
    /// <summary>More of the mark than this part outside the view counts as off the screen.</summary>
    private const float LargestPartOutside = 0.2f;

    /// <summary>Seconds. Without <see cref="rectTransformForOffScreenTest"/> the call-out stays until it is released.</summary>
    private const float OnScreenDisplayTime = 2;

    /// <summary>So that the player has time to look there.</summary>
    private const float OffScreenDisplayTime = 4;

    public TextLabel text = null!;

    /// <summary>World units from the unit to the middle of the label.</summary>
    public float labelDistance = 2.5f;

    /// <summary>The label stands before or behind the unit along this one's forward axis.</summary>
    public Transform forwardDirection = null!;

    public RectTransform? rectTransformForOffScreenTest;

    private HighlightLine line = null!;
    private HighlightLabel label = null!;
    private SceneObject? subject;

    public Vector3 DesiredPosition { get; private set; }

    private Optional<float> DisplayTime
    {
        get
        {
            if (rectTransformForOffScreenTest is not { } mark) return default;
            var outside = Vector2.Abs(CameraManager.Instance.getFractionOutsideFrustumAtWorldSpacePosition(mark, mark.Transform.Position.asVector2()));
            return MathF.Max(outside.X, outside.Y) > LargestPartOutside ? OffScreenDisplayTime : OnScreenDisplayTime;
        }
    }

    public override void apply(SceneObject target)
    {
        SceneObject.Active = true;
        subject = target;
        var toMiddle = CameraManager.Instance.getCameraWorldSpaceRect().Centre - Position2D;
        var forward = forwardDirection.Forward;
        var side = Vector2.Dot(forward.asVector2(), toMiddle) > 0 ? labelDistance : -labelDistance;
        DesiredPosition = (Position + forward * side) with { Z = target.Transform.Position.Z };
        label.Rectangle.Transform.Position = DesiredPosition;
        label.name(target);
        setAlpha(1);
        label.underline(line, target.Transform.Position);
        line.show(DisplayTime);
    }

    public override void onEffectComplete()
    {
        base.onEffectComplete();
        SceneObject.Active = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        (line, label) = (new(this, onEffectComplete), new(text));
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        line.IsVisible = true;
    }

    /// <summary>The label is held in view, its unit isn't.</summary>
    protected override void onAfterFrame()
    {
        if (subject.exists()) label.underline(line, subject.Transform.Position);
    }

    protected override void onDisabled()
    {
        line.stop();
        line.IsVisible = false;
        label.reset();
        subject = null;
        base.onDisabled();
    }
}
