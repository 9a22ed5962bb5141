using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lets its picture fill the screen, also when the player gives the window another size.</summary>
internal sealed class ScreenFiller : Component
{
    private Vector2 filled;

    protected override void onAfterFrame()
    {
        if (filled == Screen.Size) return;
        filled = Screen.Size;
        getComponent<ResizeToHorizontallyFillScreenWithImage>()!.execute();
    }
}
