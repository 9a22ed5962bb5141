using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Speed and pause, in the upper right corner.</summary>
internal static class LevelControls
{
    private const float KeySize = 60;
    private const float Gap = 8;
    private const float Padding = 12;

    public static void build(SceneObject hud, InGameUIManager manager)
    {
        const float width = Padding * 2 + KeySize * 2 + Gap, height = Padding * 2 + KeySize;
        var plate = hud.addPlate(0, 0, width, height);
        plate.Rectangle.pin(new(1, 1), new(-Style.ScreenMargin, -Style.ScreenMargin), new(width, height));

        var speed = plate.SceneObject.addButton(new KeyPainting(), Padding, Padding, KeySize, KeySize).withSound(Sounds.Click);
        speed.Target!.SceneObject.addText("x1", Lettering.Name, 0, 0, KeySize, KeySize, align: TextAlign.Centre);
        var fastForward = speed.SceneObject.add<FastForwardButton>();
        speed.Clicked += fastForward.onFastForwardButtonPressed;
        plate.SceneObject.addIconButton(Icons.Pause, Padding + KeySize + Gap, Padding, KeySize, manager.toggleMainInGameMenu)
            .withSound(Sounds.Pause);
    }
}
