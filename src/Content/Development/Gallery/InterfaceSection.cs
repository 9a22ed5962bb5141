/*
 * Lays out a sampler of interface parts on five plates, for trying out and comparing. build places
 * the plates below the given parent, and one method fills each of them, with coordinates counted
 * from that plate's own corner. The controls work on local state captured by their callbacks, such
 * as a click count or a text, so nothing is kept in the class itself.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Every part of the interface, usable and with its name.</summary>
internal static class InterfaceSection
{
    /// <summary>
    /// Width and Height are the outer edges of the plates in build: 1272 + 600 = 1872 and 516 + 516
    /// = 1032. Change them along with the plates.
    /// </summary>
    public const float Width = 1872;
    public const float Height = 1032;

    /// <summary>
    /// Plates stand 16 apart. The upper row has three and the lower row two, and both end at 1872.
    /// </summary>
    public static void build(SceneObject parent)
    {
        addButtons(parent.addPlate(0, 0, 620, 500, 18).SceneObject);
        addControls(parent.addPlate(636, 0, 620, 500, 18).SceneObject);
        addCard(parent.addPlate(1272, 0, 600, 500, 18).SceneObject);
        addIcons(parent.addPlate(0, 516, 940, 516, 18).SceneObject);
        addType(parent.addPlate(956, 516, 916, 516, 18).SceneObject);
    }

    private static void addButtons(SceneObject plate)
    {
        plate.addText("Buttons", Lettering.Heading, 20, 14, 400, 40);
        var count = 0;
        var message = plate.addText("Nothing clicked yet", Lettering.SmallSentence, 240, 18, 360, 40, Palette.LightGrey,
            TextAlign.Right);
        // All the buttons share one count, so the number goes on rising whichever of them is
        // clicked.
        void report(string name) => message.set($"{name}, click {++count}");

        var states = Enum.GetValues<RoundButtonState>();
        for (var i = 0; i < states.Length; i++)
        {
            // x is the middle of a column. For i = 1 it is 142, so the button spans 106 to 178 and
            // its caption 100 to 184. The state is a fresh variable in each pass, so the callback
            // reports its own.
            var (x, state) = (58 + i * 84, states[i]);
            plate.addButton(new RoundIconPainting(Icons.Rocket, state), x - 36, 76, 72, 72, () => report(state.ToString())).Interactable = state != RoundButtonState.Disabled;
            plate.addText(state.ToString(), Lettering.SmallSentence, x - 42, 160, 84, 24, Palette.Grey, TextAlign.Centre);
        }

        plate.addTextButton("Text button", 20, 204, 190, 54, () => report("Text button"));
        plate.addTextButton("Disabled", 222, 204, 150, 54).Interactable = false;
        plate.addIconButton(Icons.Pause, 388, 204, 54, () => report("Pause"));
        plate.addIconButton(Icons.Speed, 452, 204, 54, () => report("Speed"));
        var preview = plate.addButton(PanelPainting.preview(new(8)), 20, 280, 416, 48, () => report("Upgrade"));
        // The icon and texts are children of the button's painting and are placed relative to it.
        // The price ends at 402 of 416, which leaves the same margin of 14 as the icon has on the
        // left.
        preview.Target!.SceneObject.addIcon(Icons.Upgrade, 14, 11, 26, Palette.CyanLight);
        preview.Target.SceneObject.addText("Upgrade to level 3", Lettering.Button, 50, 0, 240, 48, Palette.CyanLight);
        preview.Target.SceneObject.addText("<sprite=credits> 260", Lettering.LargeNumber, 280, 0, 122, 48, Palette.Amber,
            TextAlign.Right);
        plate.addCommitButton("START MISSION", 20, 364, 396, 100, () => report("Start"));
    }

    private static void addControls(SceneObject plate)
    {
        plate.addText("Sliders and lists", Lettering.Heading, 20, 14, 400, 40);
        // Written by the slider and coloured by the list's rows further down, so it has to exist
        // before both.
        var number = plate.addText("", Lettering.Number, 240, 74, 60, 46, align: TextAlign.Right);
        plate.addSlider(20, 74, 220, 0.7f, value => number.set($"{value * 100:0}"));
        // Matches the slider's starting value of 0.7, so that the text is not left empty until the
        // slider moves.
        number.set($"{70}");

        var dial = plate.addPainting(new RingPainting(7), 60, 150, 120, 120);
        (dial.Fill, dial.Colour) = (FillKind.Clockwise, Palette.Cyan);
        var bar = plate.addPainting(new PanelPainting(new(4), Palette.AmberLight, Palette.Amber, Colour.Clear), 20, 300, 220, 14);
        bar.Fill = FillKind.FromLeft;
        // Has the same rectangle as the dial, which centres the text inside the ring.
        var wait = plate.addText("", Lettering.LargeNumber, 60, 150, 120, 120, align: TextAlign.Centre);
        plate.add<Countdown>(countdown =>
        {
            countdown.Dial = dial;
            countdown.Bar = bar;
            countdown.Label = wait;
        });

        plate.addText("A group fades what it holds", Lettering.SmallSentence, 20, 330, 280, 24, Palette.LightGrey);
        var group = plate.addBox("Group", 20, 406, 280, 60).add<CanvasGroup>();
        group.SceneObject.addTextButton("One", 0, 0, 120, 54);
        group.SceneObject.addTextButton("Two", 130, 0, 120, 54);
        // Starts at 1, with the group fully visible. It sits above the group but is made after it,
        // because the callback needs the group.
        plate.addSlider(20, 352, 250, 1, value => group.Alpha = value);

        var list = plate.addList(320, 74, 280, 400);
        foreach (var icon in Icons.All)
        {
            // The rows are all given the position 0, 0, as arranging them is left to the list.
            var row = list.SceneObject.addButton(PanelPainting.row(8), 0, 0, 256, 52, () => number.Colour = Palette.Amber).SceneObject;
            row.addIcon(icon, 12, 11, 30);
            row.addText(icon.Label, Lettering.Button, 54, 0, 190, 52);
        }
    }

    private static void addCard(SceneObject plate)
    {
        plate.addText("A card", Lettering.Heading, 20, 14, 400, 40);
        var glass = plate.addGlass(20, 74, 180, 210, cut: 8).SceneObject;
        // The brackets keep 10 clear on all sides of the 180 by 210 glass, and the icon is centred
        // in it: 40 + 100 + 40 and 55 + 100 + 55.
        glass.addPainting(new BracketsPainting(), 10, 10, 160, 190).Colour = Palette.Cyan;
        glass.addIcon(Icons.GunTower, 40, 55, 100);
        plate.addText("AUTOCANNON", Lettering.Name, 220, 74, 300, 32);
        plate.addText("LEVEL 2", Lettering.Label, 220, 104, 300, 26, Palette.Grey);
        plate.addStat(Icons.Damage, "DAMAGE", "24", 220, 140, 360);
        plate.addStat(Icons.FireRate, "RATE", "3.5", 220, 176, 360);
        plate.addStat(Icons.Range, "RANGE", "3.4", 220, 212, 360).Colour = Palette.Cyan;
        var row = plate.addBox("Row", 20, 306, 560, 80);
        // Places the cells side by side, which is why they are added at 0, 0. Three of 122 with
        // two gaps of 8 take 382 of the 560.
        row.add<HorizontalLayout>(layout => layout.Spacing = new(8, 0));
        foreach (var (icon, name) in new[] { (Icons.Swarm, "SWARM"), (Icons.Armoured, "ARMOURED"), (Icons.Flyer, "FLYER") })
        {
            var cell = row.addGlass(0, 0, 122, 76, Palette.Pink).SceneObject;
            cell.addIcon(icon, 43, 8, 36, Palette.Pink);
            cell.addText(name, Lettering.Label, 0, 46, 122, 24, align: TextAlign.Centre);
        }

        plate.addParagraph("The pumps at Ochre Gate water three settlements. Swarms come down the dry canal from the west, and "
            + "<color=yellow>armoured walkers</color> follow. Keep the command centre standing.", 20, 400, 560);
    }

    private static void addIcons(SceneObject plate)
    {
        plate.addText("Icons", Lettering.Heading, 20, 14, 400, 40);
        var box = plate.addBox("Grid", 20, 64, 900, 440);
        // Twelve columns of 75 fill the width of 900, and five rows of 88 fit into 440, so there
        // is room for 60 icons.
        box.add<GridLayout>(grid => (grid.Columns, grid.CellSize) = (12, new(75, 88)));
        foreach (var icon in Icons.All)
        {
            var cell = box.addBox(icon.Label, 0, 0, 75, 88);
            cell.addIcon(icon, 17, 0, 40);
            cell.addIcon(icon, 15, 44, 24, Palette.Amber);
            cell.addIcon(icon, 44, 48, 16, Palette.Cyan);
            // The caption is 8 wider than its cell and starts at -4, so it sticks out evenly on
            // both sides.
            cell.addText(icon.Label, Lettering.SmallSentence with { FontSize = 12 }, -4, 67, 83, 18, Palette.Grey, TextAlign.Centre);
        }
    }

    private static void addType(SceneObject plate)
    {
        (string Name, TextStyle Style)[] styles =
        [
            ("Title", Lettering.Title), ("Heading", Lettering.Heading), ("Name", Lettering.Name),
            ("Large number", Lettering.LargeNumber), ("Number", Lettering.Number),
            ("Button", Lettering.Button), ("Sentence", Lettering.Sentence), ("Small sentence", Lettering.SmallSentence),
            ("LABEL", Lettering.Label), ("Tag", Lettering.Tag),
        ];
        // With steps of 48, the tenth style starts at 452 and ends at 496, within the plate's 516.
        // An eleventh would run over the edge.
        var y = 20f;
        foreach (var (name, style) in styles)
        {
            plate.addText($"{name} {style.FontSize}", style, 20, y, 330, 44);
            // The sample is the same for all styles, so that their letters and digits can be
            // compared.
            plate.addText("WAVE AT LAYER 7, PATH 1,480", style, 350, y, 560, 44, Palette.LightGrey);
            y += 48;
        }
    }
}
