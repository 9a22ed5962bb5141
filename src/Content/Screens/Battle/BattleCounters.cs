/*
 * Lays out glass plates at the top of the HUD, whose texts, icons and bars start empty or at a
 * default and are then driven by the components attached to them here. build makes the plate for
 * credits and health and hands its HUDHealth to the manager; addWave is a separate call, which
 * BattleInterface makes for levels with waves. Both have to run before BattleInterface lists the
 * children of the HUD as areas to avoid.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player keeps an eye on: credits and command centre at the upper left, the wave in the middle.</summary>
internal static class BattleCounters
{
    /// <summary>Of the strip at the upper edge of the screen, counted from there.</summary>
    public const float LowerEdge = Style.ScreenMargin + 92;

    /// <summary>As high as the keys at the upper right.</summary>
    private const float Height = 60;

    private const float IconSize = 34;
    private const float Inset = 14;

    private static readonly TextStyle label = Lettering.Label with { FontSize = 18, LetterSpacing = 0 };

    private static readonly TextStyle credits = Lettering.Title with { LetterSpacing = 0, EqualDigits = true };

    public static void build(SceneObject hud, InGameUIManager manager)
    {
        var plate = hud.addRow(new PlatePainting(new(14)), spacing: 8).at(Place.UpperLeft, Style.ScreenMargin, Style.ScreenMargin);
        plate.add<BackgroundClickProcessor>();
        addCredits(plate);
        manager.HUDHealth = addHealth(plate);
    }

    /// <summary>Only where waves come.</summary>
    public static void addWave(SceneObject hud)
    {
        // The bar takes what the icon and three insets leave: 300 - 42 - 34 = 224. It starts at 62
        // and so ends at 286, flush with the right-aligned wave number.
        const float width = 300, barWidth = width - Inset * 3 - IconSize;
        var plate = hud.addRow(new PlatePainting(new(14))).at(Place.Top, 0, Style.ScreenMargin);
        plate.add<BackgroundClickProcessor>();
        var glass = plate.addGlass(0, 0, width, Height, Palette.Pink).SceneObject;
        glass.addIcon(Icons.Wave, 0, 0, IconSize, Palette.Pink).at(Place.Left, Inset);
        var number = glass.addText("", Lettering.LargeNumber, width - Inset - 130, 10, 130, 28, align: TextAlign.Right);
        glass.addText("WAVE", Lettering.Label, Inset * 2 + IconSize, 10, 80, 28, Palette.Grey);
        number.SceneObject.add<HUDWaveNumber>();
        var bar = addBar(glass, 12, Inset * 2 + IconSize, 43, barWidth, 5);
        (bar.Colour, bar.FillAmount) = (Palette.Cyan, 0);
        bar.SceneObject.add<WaveProgressTracker>(tracker => tracker.Bar = bar);
    }

    private static void addCredits(SceneObject plate)
    {
        var glass = plate.addGlass(0, 0, 214, Height, Palette.Amber).SceneObject;
        glass.addIcon(Icons.Credits, 0, 0, IconSize, Palette.Amber).at(Place.Left, Inset);
        // At 148 wide and 14 from the right edge, the number's box starts at 52, only 4 beyond the
        // end of the icon at 48. A wider box would overlap the icon.
        glass.addText("", credits, 0, 0, 148, Height, Palette.Amber, TextAlign.Right).at(Place.Right, Inset);
        glass.add<HUDCredits>(counter => counter.ValidationColor = Palette.Red);
    }

    private static HUDHealth addHealth(SceneObject plate)
    {
        // With left at 62, the percentage takes 62 to 128 and the bar 140 to 238, which keeps the
        // inset of 14 at the right.
        const float width = 252, left = Inset * 2 + IconSize, barWidth = 98;
        var glass = plate.addGlass(0, 0, width, Height).SceneObject;
        var centre = glass.addIcon(Icons.CommandCentre, 0, 0, IconSize).at(Place.Left, Inset);
        // Lies exactly over the first icon but fills from the opposite end, so red can cover the
        // upper part that the other leaves empty. It starts at zero.
        var loss = glass.addIcon(Icons.CommandCentre, 0, 0, IconSize, Palette.Red).at(Place.Left, Inset);
        (centre.Fill, loss.Fill) = (FillKind.FromBelow, FillKind.FromAbove);
        loss.FillAmount = 0;
        glass.addText("100%", Lettering.LargeNumber, left, 26, 66, 28);
        glass.addText("COMMAND CENTRE", label, left, 8, 150, 16, Palette.Grey);
        var bar = addBar(glass, 10, width - Inset - barWidth, 36, barWidth, 9);
        return glass.add<HUDHealth>(health =>
        {
            (health.FullHealthColour, health.ZeroHealthColour) = (Palette.Bone, Palette.Red);
            health.HalfHealthColour = Colour.lerp(Palette.Bone, Palette.Red, 0.4f);
            (health.Gauges, health.Loss) = ([centre, bar], loss);
        });
    }

    /// <summary>On its own dark trace.</summary>
    private static Image addBar(SceneObject glass, int cells, float x, float y, float width, float height)
    {
        // Trace and bar share one painting and one rectangle, so their cells coincide. Only the
        // bar is returned: callers change its fill, and the trace stays whole behind it.
        var painting = new CellsPainting(cells);
        glass.addPainting(painting, x, y, width, height).Colour = Palette.Rim.withAlpha(0.45f);
        var bar = glass.addPainting(painting, x, y, width, height);
        bar.Fill = FillKind.FromLeft;
        return bar;
    }
}
