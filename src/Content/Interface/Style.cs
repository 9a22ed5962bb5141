using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// The parts that screens are made of. Places and sizes are those of a picture 1080 high, counted from the upper left corner of
/// the parent. Screens are better written with rows, columns and places (Style.Layout.cs). Each method returns the new part, so that it can be tied to other corners or changed.
/// </summary>
public static partial class Style
{
    /// <summary>From the edge of the screen.</summary>
    public const float ScreenMargin = 24;

    public const float ButtonHeight = 66;

    /// <summary>Nothing that is clicked is smaller.</summary>
    public const float SmallestTarget = 46;

    public static readonly ControlColours ButtonColours = new()
    {
        Normal = new(0.88f, 0.88f, 0.88f),
        Highlighted = Colour.White,
        Pressed = new(0.74f, 0.74f, 0.74f),
        Disabled = new(0.6f, 0.6f, 0.6f, 0.75f),
    };

    /// <summary>What texts may name: the colours that have a meaning, and all icons.</summary>
    public static void defineTags()
    {
        TextTags.defineColour("amber", Palette.Amber);
        TextTags.defineColour("cyan", Palette.Cyan);
        TextTags.defineSprite("0", Icons.Upgrade);
        foreach (var icon in Icons.All) TextTags.defineSprite(icon.Label.ToLowerInvariant(), icon);
    }

    public static Canvas addCanvas(string name, int order = 0) =>
        new SceneObject(name).add<Canvas>(canvas => canvas.SortingOrder = order);

    /// <summary>An empty rectangle to hold other parts.</summary>
    public static SceneObject addBox(this SceneObject parent, string name, float x, float y, float width, float height)
    {
        var box = new SceneObject(name, parent) { Layer = parent.Layer };
        box.add<RectTransform>(rectangle => rectangle.fromTopLeft(x, y, width, height));
        return box;
    }

    public static Image addPainting(this SceneObject parent, IPainting painting, float x, float y, float width, float height) =>
        parent.addBox(painting.GetType().Name, x, y, width, height).add<Image>(image => image.Painting = painting);

    public static Image addPlate(this SceneObject parent, float x, float y, float width, float height, float cut = 14) =>
        parent.addPainting(new PlatePainting(new(cut), Seed: (int)(x * 7 + y * 3 + width) % 97), x, y, width, height);

    public static Image addGlass(this SceneObject parent, float x, float y, float width, float height, Colour? tint = null,
        float cut = 6) =>
        parent.addPainting(new GlassPainting(cut, tint ?? Palette.Cyan), x, y, width, height);

    public static Image addIcon(this SceneObject parent, Icon icon, float x, float y, float size, Colour? colour = null)
    {
        var image = parent.addPainting(icon, x, y, size, size);
        image.Colour = colour ?? Palette.Bone;
        image.WantsTouches = false;
        return image;
    }

    /// <summary>One line of text, its capitals in the middle of the rectangle.</summary>
    public static TextLabel addText(this SceneObject parent, string text, TextStyle style, float x, float y, float width, float height,
        Colour? colour = null, TextAlign align = TextAlign.Left) => parent.addBox("Text", x, y, width, height).add<TextLabel>(label =>
    {
        label.Text = text;
        label.Style = style;
        label.Colour = colour ?? Palette.Bone;
        label.Align = align;
    });

    /// <summary>Sentences that break at the width; the rectangle takes their height.</summary>
    public static TextLabel addParagraph(this SceneObject parent, string text, float x, float y, float width, TextStyle? style = null)
    {
        var label = parent.addText(text, style ?? Lettering.Sentence, x, y, width, 0, Palette.LightGrey);
        label.Rectangle.Pivot = new(0, 1);
        label.Rectangle.AnchoredPosition = new(x, -y);
        label.VerticalAlign = VerticalAlign.Top;
        label.Wraps = label.FitsText = true;
        return label;
    }

    /// <summary>A button with any face; add its text or icon to the <see cref="Control.Target"/>.</summary>
    public static Button addButton(this SceneObject parent, IPainting painting, float x, float y, float width, float height,
        Action? clicked = null)
    {
        var box = parent.addBox("Button", x, y, width, height);
        box.add<TouchArea>();
        var face = new SceneObject("Face", box) { Layer = parent.Layer }.add<Image>(image =>
        {
            image.Painting = painting;
            image.WantsTouches = false;
            image.Rectangle.stretch();
        });
        var button = box.add<Button>(button =>
        {
            button.Target = face;
            button.Colours = ButtonColours;
            button.Clicked += clicked;
        });
        box.add<PressMotion>(motion => (motion.Control, motion.Face) = (button, face.Rectangle));
        return button;
    }

    public static Button addTextButton(this SceneObject parent, string text, float x, float y, float width, float height,
        Action? clicked = null)
    {
        var button = parent.addButton(new KeyPainting(), x, y, width, height, clicked);
        button.Target!.SceneObject.addText(text, Lettering.Button, 0, 0, width, height, align: TextAlign.Centre).Rectangle.stretch();
        return button;
    }

    public static Button addIconButton(this SceneObject parent, Icon icon, float x, float y, float size, Action? clicked = null)
    {
        var button = parent.addButton(new KeyPainting(), x, y, size, size, clicked);
        var iconSize = MathF.Round(size / 2);
        button.Target!.SceneObject.addIcon(icon, (size - iconSize) / 2, (size - iconSize) / 2, iconSize);
        return button;
    }

    /// <summary>The one action on a screen that commits.</summary>
    public static Button addCommitButton(this SceneObject parent, string text, float x, float y, float width, float height,
        Action? clicked = null)
    {
        var button = parent.addButton(new CommitPainting(), x, y, width, height, clicked);
        button.Colours = ButtonColours with { Normal = new(0.95f, 0.95f, 0.95f) };
        var size = MathF.Round(height / 3);
        button.Target!.SceneObject.addText(text, Lettering.Title, Palette.Ink).at(Place.Left, 34);
        button.Target.SceneObject.addIcon(Icons.Play, 0, 0, size, Palette.Ink).at(Place.Right, 40);
        return button;
    }

    /// <summary>From 0 to 1 unless its limits are set.</summary>
    public static Slider addSlider(this SceneObject parent, float x, float y, float width, float value, Action<float>? changed = null)
    {
        const float height = 46, groove = 8, knob = 26;
        var box = parent.addBox("Slider", x, y, width, height);
        // At both ends half of the knob stands out, and that half is taken as well.
        box.addBox("Reach", 0, 0, 0, 0).add<TouchArea>().Rectangle.stretch(-knob / 2, 0, -knob / 2, 0);
        var back = box.addPainting(new PanelPainting(new(3), Palette.Ink, Palette.Glass, Palette.Rim.withAlpha(0.6f)), 0, 0, 0, 0);
        back.Rectangle.stretch(0, (height - groove) / 2, 0, (height - groove) / 2);
        back.WantsTouches = false;
        var fill = back.SceneObject.addPainting(new PanelPainting(new(2), Palette.CyanLight, Palette.Cyan, Colour.Clear), 0, 0, 0, 0);
        fill.Rectangle.stretch(1, 1, 1, 1);
        fill.WantsTouches = false;
        var handle = box.addPainting(new KeyPainting(), 0, 0, 0, 0);
        handle.Rectangle.pin(new(0.5f), default, new(knob * 0.7f, knob));
        handle.WantsTouches = false;
        return box.add<Slider>(slider =>
        {
            (slider.Target, slider.Colours) = (handle, ButtonColours);
            (slider.FillArea, slider.Handle) = (fill.Rectangle, handle.Rectangle);
            slider.Value = value;
            if (changed is not null) slider.Changed += changed;
        });
    }

    /// <summary>A list that scrolls up and down. Fill the returned column; it grows with what it holds.</summary>
    public static VerticalLayout addList(this SceneObject parent, float x, float y, float width, float height, float spacing = 8)
    {
        const float barWidth = 14, gap = 8;
        var box = parent.addBox("List", x, y, width, height);
        box.add<TouchArea>();
        var window = box.addBox("Window", 0, 0, width - barWidth - gap, height);
        window.add<ViewWindow>();
        var column = window.addBox("Column", 0, 0, width - barWidth - gap, 0).add<VerticalLayout>(layout =>
        {
            layout.Rectangle.pin(new(0, 1), default, new(width - barWidth - gap, 0));
            layout.Spacing = new(0, spacing);
            layout.FitsHeight = true;
        });
        var bar = addScrollBar(box, width - barWidth, barWidth, height);
        box.add<ScrollView>(view => (view.Content, view.VerticalBar) = (column.Rectangle, bar));
        return column;
    }

    /// <summary>A row of a card: icon, label, and a value at the right that may change.</summary>
    public static TextLabel addStat(this SceneObject parent, Icon icon, string label, string value, float x, float y, float width)
    {
        const float height = 32;
        var ground = Palette.Glass.withAlpha(0.75f);
        var row = parent.addPainting(new PanelPainting(default, ground, ground, Colour.Clear), x, y, width, height).SceneObject;
        row.addIcon(icon, 8, 6, 20, Palette.Grey);
        row.addText(label, Lettering.Label, 36, 0, width / 2, height, Palette.Grey);
        return row.addText(value, Lettering.Number, width / 2, 0, width / 2 - 10, height, align: TextAlign.Right);
    }

    private static Slider addScrollBar(SceneObject box, float x, float width, float height)
    {
        const float knob = 60;
        var back = box.addPainting(new PanelPainting(new(3), Palette.Ink, Palette.Glass, Palette.Rim.withAlpha(0.5f)), x, 0,
            width, height);
        var track = back.SceneObject.addBox("Track", 0, knob / 2, width, height - knob);
        var handle = track.addPainting(new KeyPainting(), 0, 0, 0, 0);
        handle.Rectangle.pin(new(0.5f), default, new(width - 4, knob));
        handle.WantsTouches = false;
        return back.SceneObject.add<Slider>(slider =>
        {
            slider.IsVertical = true;
            slider.Target = handle;
            slider.Colours = ButtonColours;
            slider.Handle = handle.Rectangle;
        });
    }
}
