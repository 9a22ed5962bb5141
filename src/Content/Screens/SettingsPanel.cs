/*
 * Builds the settings screen and hands out its rows for other columns. build makes a canvas with a
 * dimmed cover, a fader and a centred column, and lets addSettings fill that column between the
 * heading and the buttons. addSettings stacks the volume, vibration and switch rows through the
 * private helpers and can be called on another column too, but the switches are sized from Width
 * and Padding, so that column needs the same measures. Nothing is kept here: the rows read and
 * change settings that live elsewhere.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player can set: the same rows in the pause menu and over the menus before it.</summary>
internal static class SettingsPanel
{
    /// <summary>Of every panel with these rows.</summary>
    public const float Width = 520;

    /// <summary>
    /// Taken off on both sides, which leaves the rows 520 - 2 * 28 = 464.
    /// </summary>
    public const float Padding = 28;

    /// <summary>
    /// Lower than the order of TroubleNotice, whose notices have to show above the open settings.
    /// </summary>
    private const int Order = 10;

    private const float SwitchGap = 8;

    /// <summary>A slider's handle sticks out at its ends.</summary>
    private const float HandleOverhang = 9;

    /// <summary>
    /// Leaves 464 - 310 = 154 for what stands left of a slider. The vibration button takes 130 of
    /// it, and the handle's overhang needs room too.
    /// </summary>
    private const float SliderWidth = 310;

    /// <summary>Closed at first; it opens over the screen when it is switched on.</summary>
    public static SceneObject build()
    {
        var cover = Style.addCanvas("Settings", Order).SceneObject.addCover("Settings");
        // Nothing behind it can be used.
        cover.getComponent<Image>()!.Colour = Palette.Ink.withAlpha(0.75f);
        // Made before the keys and the DONE button, as they all close the panel through it.
        var fader = cover.add<Fader>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        var panel = cover.addColumn(new PlatePainting(new(20)), Width, Padding).at(Place.Middle);
        panel.addText("Settings", Lettering.Heading, align: TextAlign.Centre);
        panel.addSettings();
        panel.addGap(6);
        var delete = panel.addTextButton("DELETE ALL PROGRESS", 0, 52).withSound(Sounds.Click);
        delete.askFirst("PRESS AGAIN TO DELETE IT", delete.SceneObject.add<DeleteAllSavedData>().onClick);
        // A Shortcut holds a single key, so each key gets its own. They sit on the cover and thus
        // count only while it is enabled.
        foreach (var key in (Key[])[Key.Escape, Key.Enter])
            cover.add<Shortcut>(shortcut => (shortcut.Key, shortcut.Pressed) = (key, fader.close));
        // Else they would go through the lists behind it.
        foreach (var key in (Key[])[Key.Up, Key.Down, Key.Left, Key.Right])
            cover.add<Shortcut>(shortcut => (shortcut.Key, shortcut.Pressed) = (key, static () => { }));
        panel.addGap(6);
        panel.addTextButton("DONE", 0, clicked: fader.close).withSound(Sounds.Click);
        return cover;
    }

    public static void addSettings(this SceneObject column)
    {
        column.addVolume<SfxVolumeSliderButton>(Icons.Sound, "EFFECTS");
        column.addVolume<MusicVolumeSliderButton>(Icons.Music, "MUSIC");
        column.addVolume<VoiceVolumeSliderButton>(Icons.Radio, "RADIO");
        column.add<VolumeKeeper>();
        column.addVibration();
        var row = column.addRow(SwitchGap);
        // Current is read anew at each call, so the label also follows a change made elsewhere.
        row.addSwitch("SCREEN STATIC", static () => DisplaySettings.Current.HasInterference, DisplaySettings.switchInterference);
        row.addSwitch("FULL SCREEN", static () => DisplaySettings.Current.IsFullscreen, DisplaySettings.switchFullscreen);
    }

    private static void addSwitch(this SceneObject row, string name, Func<bool> isOn, Action flip)
    {
        // Two switches and the gap fill a row: (520 - 56 - 8) / 2 = 228 each. The text stays empty
        // because SwitchLabel writes it in every frame.
        var button = row.addTextButton("", (Width - Padding * 2 - SwitchGap) / 2, 52, flip).withSound(Sounds.Click);
        button.SceneObject.add<SwitchLabel>(label =>
        {
            // Searches inactive objects as well, since the label may not be active yet when the
            // row is built.
            label.Text = button.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
            (label.IsOn, label.On, label.Off) = (isOn, $"{name}: ON", $"{name}: OFF");
        });
    }

    /// <summary>Seen only where the device can vibrate.</summary>
    private static void addVibration(this SceneObject column)
    {
        var row = column.addBox("VIBRATION", 0, 0, 0, Style.SmallestTarget);
        row.addSlider(0, 0, SliderWidth, 0).at(Place.Right, HandleOverhang).WholeNumbers = true;
        var toggle = row.add<VibrateToggleButton>();
        row.addTextButton("VIBRATION", 0, 0, 130, 40, toggle.toggleVibrate).at(Place.Left).withSound(Sounds.Click);
    }

    /// <summary>
    /// The rows differ only in T, which is added to the slider's own object and decides which
    /// volume it sets.
    /// </summary>
    private static void addVolume<T>(this SceneObject column, Icon icon, string name) where T : VolumeSliderButton, new()
    {
        var row = column.addBox(name, 0, 0, 0, Style.SmallestTarget);
        row.addIcon(icon, 0, 0, 28, Palette.Amber).at(Place.Left);
        row.addText(name, Lettering.Button).at(Place.Left, 42);
        row.addSlider(0, 0, SliderWidth, 1).at(Place.Right, HandleOverhang).SceneObject.add<T>();
    }
}
