using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Chooses a number by pulling a handle along its rectangle; also shows one that only the program changes.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float value;
    private float min;
    private float max = 1;

    public event Action<float>? Changed;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    /// <summary>Kept within the limits; tells <see cref="Changed"/> when it is another one.</summary>
    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            setSilently(value);
            if (this.value != before) Changed?.Invoke(this.value);
        }
    }

    public bool WholeNumbers { get; set; }

    public bool IsVertical { get; set; }

    /// <summary>Its anchors are set so that it covers the part below the value.</summary>
    public RectTransform? FillArea { get; set; }

    /// <summary>Its anchors are set to the value.</summary>
    public RectTransform? Handle { get; set; }

    /// <summary>0 to 1 between the limits.</summary>
    public float Part => max > min ? Math.Clamp((value - min) / (max - min), 0, 1) : 0;

    private RectTransform Rectangle => SceneObject.Rectangle ?? SceneObject.add<RectTransform>();

    public void setSilently(float newValue)
    {
        newValue = Math.Clamp(newValue, min, Math.Max(min, max));
        value = WholeNumbers ? MathF.Round(newValue) : newValue;
        show();
    }

    public override void onPressed(Finger finger)
    {
        base.onPressed(finger);
        follow(finger);
    }

    public void onDragStarted(Finger finger)
    {
    }

    public void onDragged(Finger finger) => follow(finger);

    public void onDragEnded(Finger finger)
    {
    }

    protected internal override void onEnabled()
    {
        base.onEnabled();
        show();
    }

    private void follow(Finger finger)
    {
        if (!IsInteractable) return;
        var rect = Rectangle.Rect;
        if (!Rectangle.tryGetLocalPoint(finger.Position, out var local)) return;
        var part = IsVertical ? (local.Y - rect.Y) / rect.Height : (local.X - rect.X) / rect.Width;
        Value = min + (max - min) * Math.Clamp(part, 0, 1);
    }

    private void show()
    {
        var along = IsVertical ? Vector2.UnitY : Vector2.UnitX;
        var across = Vector2.One - along;
        if (FillArea.exists()) FillArea.AnchorMax = across + along * Part;
        if (!Handle.exists()) return;
        Handle.AnchorMin = Handle.AnchorMin * across + along * Part;
        Handle.AnchorMax = Handle.AnchorMax * across + along * Part;
    }
}
