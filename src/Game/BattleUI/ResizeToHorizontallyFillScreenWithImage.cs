using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Gives an image the width of the screen, or more where it would else leave room above and below, without distorting it.
/// What lies on it keeps its own size.
/// </summary>
public sealed class ResizeToHorizontallyFillScreenWithImage : InjectableEnhancedBehaviour
{
    [InjectComponent] private Image image = null!;

    public void execute()
    {
        if (image.Canvas is not { } canvas) return;
        image.useNativeSize();
        var factors = canvas.Rectangle.Size / image.Rectangle.Size;
        image.Rectangle.Size *= MathF.Max(factors.X, factors.Y);
    }
}
