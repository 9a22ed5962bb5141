/*
 * Builds a button from stacked images once, then only updates them: each property stores its value
 * and calls the show method for what depends on it. These methods do nothing until the parts
 * exist, so properties may be set in any order, even before creation; build ends by showing all
 * that was stored. The parts hang below the face, so they shrink with it when PressMotion scales
 * it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// The round button of abilities and unit menus. Set <see cref="State"/> and it looks like it; its rectangle gives the size,
/// and a small tag over the lower edge may carry a price or a mode.
/// </summary>
public sealed class RoundButton : Component
{
    /// <summary>
    /// Relative to the radius, so the icon takes 0.51 of the width, as in RoundIconPainting.
    /// </summary>
    private const float IconSize = 1.02f;

    private Button button = null!;
    private Image face = null!;
    private Image icon = null!;
    private Image charge = null!;
    private Image level = null!;
    private Image chargedIcon = null!;
    private Image slash = null!;
    private Image tag = null!;
    private TextLabel tagText = null!;

    public IPainting? Icon
    {
        get;
        set
        {
            field = value;
            show();
        }
    }

    public RoundButtonState State
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            show();
        }
    }

    /// <summary>0 to 1, seen while charging.</summary>
    public float Charge
    {
        get;
        set
        {
            field = value;
            showCharge();
        }
    }

    /// <summary>None for no tag.</summary>
    public string Tag
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            showTag();
        }
    } = "";

    public Colour TagColour
    {
        get;
        set
        {
            field = value;
            showTag();
        }
    } = Palette.Amber;

    /// <summary>
    /// Builds on demand, so that callers can add handlers before onCreated has run.
    /// </summary>
    public Button Button
    {
        get
        {
            build();
            return button;
        }
    }

    protected override void onCreated() => build();

    private void build()
    {
        // Both onCreated and the Button property come here; a second run would add every part
        // twice.
        if (button.exists()) return;
        if (SceneObject.getComponent<TouchArea>() is null) SceneObject.add<TouchArea>();
        button = SceneObject.getComponent<Button>() ?? SceneObject.add<Button>();
        var rectangle = SceneObject.getComponent<RectTransform>()!;
        // Read only here: the rectangle needs its width before the first build, and the parts
        // don't follow a later change.
        var radius = rectangle.Width / 2;
        var inner = (radius - RoundButtonPainting.bezelOf(radius)) * 2;
        face = addPart(SceneObject, rectangle.Width);
        charge = addPart(face.SceneObject, inner, new ChargePainting());
        level = addPart(charge.SceneObject, 0);
        level.Colour = Palette.Cyan;
        icon = addPart(face.SceneObject, radius * IconSize);
        chargedIcon = addPart(face.SceneObject, radius * IconSize);
        slash = addPart(face.SceneObject, inner, new SlashPainting());
        slash.Colour = Palette.Red;
        // The charged icon lies exactly over the normal one and is uncovered from below, in step
        // with the charge.
        charge.Fill = chargedIcon.Fill = FillKind.FromBelow;
        tag = addPart(face.SceneObject, 0,
            new PanelPainting(new(4), Palette.Ink.withAlpha(0.92f), Palette.Ink.withAlpha(0.92f), Palette.Rim.withAlpha(0.5f)));
        tagText = new SceneObject("Text", tag.SceneObject).add<TextLabel>(text =>
        {
            text.Style = Lettering.Tag;
            text.Align = TextAlign.Centre;
            text.Rectangle.stretch();
        });
        button.Target = face;
        button.Colours = Style.ButtonColours;
        SceneObject.add<PressMotion>(motion => (motion.Control, motion.Face) = (button, face.Rectangle));
        show();
        showTag();
    }

    private static Image addPart(SceneObject parent, float size, IPainting? painting = null) =>
        new SceneObject("Part", parent).add<Image>(image =>
    {
        image.WantsTouches = false;
        image.Painting = painting;
        image.Rectangle.pin(new(0.5f), default, new(size));
    });

    private void show()
    {
        if (!face.exists()) return;
        var isCharging = State == RoundButtonState.Charging;
        face.Painting = new RoundButtonPainting(State);
        icon.Painting = chargedIcon.Painting = Icon;
        // Only the normal icon is tinted; the charged copy keeps its own colour, so the two differ
        // while charging.
        icon.Colour = RoundButtonLook.of(State).Icon;
        icon.SceneObject.Active = Icon is not null;
        charge.SceneObject.Active = isCharging;
        chargedIcon.SceneObject.Active = isCharging && Icon is not null;
        slash.SceneObject.Active = State == RoundButtonState.Invalid;
        showCharge();
    }

    private void showCharge()
    {
        if (!face.exists()) return;
        var part = Math.Clamp(Charge, 0, 1);
        charge.FillAmount = part;
        // The icon's level is that of the face, seen through a smaller window.
        var (outer, inner) = (charge.Rectangle.Height, icon.Rectangle.Height);
        // With a face 100 high and an icon of 60, the icon begins to fill at a charge of 0.2, is
        // half full at 0.5 and full at 0.8. Outside that range the result is below 0 or above 1.
        chargedIcon.FillAmount = (part * outer - (outer - inner) / 2) / inner;
        // The chord of the face's circle at this height, so the line ends at the edge: the full
        // width at 0.5, 0.8 of it at 0.2, nothing at 0 and 1. The clamp above keeps the root real.
        var width = 2 * MathF.Sqrt(part * (1 - part)) * outer;
        level.Rectangle.pin(new(0.5f), new(0, (part - 0.5f) * outer), new(width, 2));
    }

    private void showTag()
    {
        if (!tag.exists()) return;
        tag.SceneObject.Active = Tag.Length > 0;
        tagText.Text = Tag;
        tagText.Colour = TagColour;
        // The width follows the text, so the text must be set first: 30.2 wide gives a tag of 45.
        tag.Rectangle.pin(new(0.5f, 0), new(0, -tag.Rectangle.Height / 2), new(MathF.Ceiling(tagText.TextBounds.Width) + 14, 21));
    }
}
