using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Screens without counting pixels: a part is tied to a <see cref="Place"/> of what holds it, or stands in a row or a column,
/// in the order in which they are added. Both are as large as what they hold.
/// </summary>
public static partial class Style
{
    /// <param name="marginX">From the edges inward; from the middle to the right and up.</param>
    public static T at<T>(this T part, Vector2 place, float marginX = 0, float marginY = 0) where T : Component
    {
        part.SceneObject.at(place, marginX, marginY);
        return part;
    }

    public static SceneObject at(this SceneObject part, Vector2 place, float marginX = 0, float marginY = 0)
    {
        var rectangle = part.getComponent<RectTransform>()!;
        rectangle.pin(place, new(place.X > 0.5f ? -marginX : marginX, place.Y > 0.5f ? -marginY : marginY), rectangle.Size);
        return part;
    }

    /// <summary>Parts one below the other.</summary>
    /// <param name="width">All parts become as wide; without it they keep their widths.</param>
    /// <param name="align">For parts that are narrower: 0 for the left, 1 for the right.</param>
    public static SceneObject addColumn(this SceneObject parent, float width = 0, float spacing = 12, float align = 0) =>
        parent.addBox("Column", 0, 0, width, 0).hold<VerticalLayout>(new(0, spacing), new(align, 1), default, width > 0);

    /// <summary>A column on a ground of its own, such as a plate.</summary>
    public static SceneObject addColumn(this SceneObject parent, IPainting ground, float width, float padding = 24, float spacing = 12) =>
        parent.addPainting(ground, 0, 0, width, 0).SceneObject
            .hold<VerticalLayout>(new(0, spacing), Place.UpperLeft, new(padding), isWidthGiven: true);

    /// <summary>Parts side by side, their middles at one height.</summary>
    public static SceneObject addRow(this SceneObject parent, float spacing = 12) =>
        parent.addBox("Row", 0, 0, 0, 0).hold<HorizontalLayout>(new(spacing, 0), Place.Left, default, isWidthGiven: false);

    /// <summary>A row on a ground of its own, such as a plate.</summary>
    public static SceneObject addRow(this SceneObject parent, IPainting ground, float padding = 12, float spacing = 12) =>
        parent.addPainting(ground, 0, 0, 0, 0).SceneObject
            .hold<HorizontalLayout>(new(spacing, 0), Place.Left, new(padding), isWidthGiven: false);

    /// <summary>Additional room in a row or a column.</summary>
    public static void addGap(this SceneObject parent, float size) => parent.addBox("Gap", 0, 0, size, size);

    /// <summary>One line, as large as its text is now.</summary>
    public static TextLabel addText(this SceneObject parent, string text, TextStyle style, Colour? colour = null,
        TextAlign align = TextAlign.Left)
    {
        var label = parent.addText(text, style, 0, 0, 0, 0, colour, align);
        var size = label.TextBounds.Size;
        label.Rectangle.Size = new(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
        return label;
    }

    /// <summary>Sentences that break at the width of their column.</summary>
    public static TextLabel addParagraph(this SceneObject column, string text, TextStyle? style = null) =>
        column.addParagraph(text, 0, 0, column.getComponent<RectTransform>()!.Width, style);

    public static Button addTextButton(this SceneObject parent, string text, float width, float height = ButtonHeight,
        Action? clicked = null) => parent.addTextButton(text, 0, 0, width, height, clicked);

    public static Button addIconButton(this SceneObject parent, Icon icon, float size = ButtonHeight, Action? clicked = null) =>
        parent.addIconButton(icon, 0, 0, size, clicked);

    public static Button addCommitButton(this SceneObject parent, string text, float width, float height = 92,
        Action? clicked = null) => parent.addCommitButton(text, 0, 0, width, height, clicked);

    /// <summary>One of a menu's choices: an icon and what it does.</summary>
    public static Button addEntry(this SceneObject parent, Icon icon, string text, Action? clicked = null, float width = 300)
    {
        var button = parent.addButton(new KeyPainting(), 0, 0, width, ButtonHeight, clicked);
        button.Target!.SceneObject.addIcon(icon, 0, 0, 30, Palette.Amber).at(Place.Left, 22);
        button.Target.SceneObject.addText(text, Lettering.Button).at(Place.Left, 74);
        return button;
    }

    private static SceneObject hold<T>(this SceneObject box, Vector2 spacing, Vector2 alignment, Vector4 padding, bool isWidthGiven)
        where T : LineLayout, new()
    {
        box.add<T>(layout =>
        {
            (layout.Spacing, layout.Alignment, layout.Padding) = (spacing, alignment, padding);
            (layout.FitsWidth, layout.FitsHeight, layout.Stretches) = (!isWidthGiven, true, isWidthGiven);
        });
        return box;
    }
}
