using Redoubt.Engine;

namespace Redoubt;

/// <summary>Gives an image the width of the screen, without distorting it; what lies on it keeps its own size.</summary>
public sealed class ResizeToHorizontallyFillScreenWithImage : InjectableEnhancedBehaviour
{
    [InjectComponent] private Image image = null!;

    public void execute()
    {
        if (image.Canvas is not { } canvas) return;
        image.useNativeSize();
        var factor = canvas.Rectangle.Width / image.Rectangle.Width;
        image.Rectangle.Size *= factor;
    }
}
