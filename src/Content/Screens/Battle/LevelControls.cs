using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Speed and pause, in the upper right corner.</summary>
internal static class LevelControls
{
    public const float KeySize = 60;

    /// <summary>Of the pause button to both edges of the screen.</summary>
    public const float PauseKeyMargin = Style.ScreenMargin + Padding;

    /// <summary>Of the whole strip. Notifications stand beside it; in the narrowest window they leave no room for another key.</summary>
    public const float Width = KeySize * 2 + Spacing + Padding * 2;

    private const float Padding = 12;
    private const float Spacing = 8;

    public static void build(SceneObject hud, InGameUIManager manager)
    {
        var plate = hud.addRow(new PlatePainting(new(14)), Padding, Spacing).at(Place.UpperRight, Style.ScreenMargin, Style.ScreenMargin);
        var speed = plate.addButton(new KeyPainting(), 0, 0, KeySize, KeySize).withSound(Sounds.Click);
        speed.Target!.SceneObject.addText("x1", Lettering.LargeNumber, align: TextAlign.Centre).Rectangle.stretch();
        var fastForward = speed.SceneObject.add<FastForwardButton>();
        speed.Clicked += fastForward.onFastForwardButtonPressed;
        plate.addIconButton(Icons.Pause, KeySize, manager.toggleMainInGameMenu).withTick();
        if (Log.IsDevelopment) addDevelopmentKeys(hud);
    }

    /// <summary>Below what players have, whose places stay theirs.</summary>
    private static void addDevelopmentKeys(SceneObject hud)
    {
        const int credits = 500;
        const float height = 40, top = Style.ScreenMargin + KeySize + Padding * 2 + 8;
        var keys = hud.addRow(spacing: 8).at(Place.UpperRight, PauseKeyMargin, top);
        keys.addTextButton($"+{credits}", 76, height, static () => ScoreManager.Instance.Credits += credits)
            .withSound(Sounds.CreditsGained);
        DesignerView.addButton(keys, height);
    }
}
