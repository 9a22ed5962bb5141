using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells which tower is on its way to a platform. Asleep otherwise.</summary>
public sealed class DeliverySign : EnhancedBehaviour
{
    private const float Period = 0.9f;

    /// <summary>The frame closes in from this much further out.</summary>
    private const float Widening = 0.35f;

    public Image Icon { get; set; } = null!;

    public Image Frame { get; set; } = null!;

    public void show(UnitUpgrade step)
    {
        Icon.Painting = step.PreviewButtonImage;
        closeIn(0);
        SceneObject.Active = true;
    }

    public void hide() => SceneObject.Active = false;

    protected override void onFrame() => closeIn(TimeManager.TimeSinceLevelLoaded / Period % 1);

    private void closeIn(float part)
    {
        var left = (1 - part) * (1 - part);
        Frame.Transform.LocalScale = new(1 + left * Widening);
        Frame.Colour = Frame.Colour.withAlpha(1 - left);
    }
}
