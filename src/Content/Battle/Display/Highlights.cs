using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What makes units and buildings stand out for the player's next step.</summary>
internal static class Highlights
{
    private const float OutlineWidth = 0.05f;

    private static readonly TextStyle letters = Lettering.Name with { FontSize = 24, Shadow = Palette.Ink };

    private static readonly Sprite brackets = PaintedSprite.make("Call-out", new BracketsPainting(13, Width: 3, Inset: 4), new(90, 70),
        density: 4, pixelsPerUnit: 45);

    /// <summary>Wanted now: press, choose, begin.</summary>
    public static readonly Material Wanted = define("Wanted", Palette.Amber);

    /// <summary>Without an outline: the radar's pictures hold its shade on the roof as well, in patches.</summary>
    public static readonly Material LitRadar = define("Lit radar", Palette.Amber, overlay: 0.4f, outline: 0);

    private static readonly Material offered = define("Offered", Palette.Cyan);

    /// <summary>An ability asks whom it shall help.</summary>
    public static readonly Template Supportable = Template.define("Effects/Supportable", holder =>
    {
        holder.add<EffectBundle>();
        holder.add<MaterialReplacementHighlightEffect>(highlight =>
            (highlight.sourceMaterial, highlight.defaultOutlineWidth) = (offered, OutlineWidth));
    });

    /// <summary>The same with the unit's name.</summary>
    public static readonly Template Named = Template.define("Effects/Named unit", holder =>
    {
        holder.add<EffectBundle>();
        holder.addLine(Palette.Cyan);
        var text = addLabel(holder, "", Palette.CyanLight);
        text.at(Place.Middle, -130, 90);
        holder.add<GraphicsFadeController>();
        holder.add<MaterialReplacementHighlightWithTextLabelEffect>(highlight =>
            (highlight.sourceMaterial, highlight.defaultOutlineWidth, highlight.text) = (offered, OutlineWidth, text));
    });

    /// <summary>Wanted now: build here.</summary>
    public static readonly Template WantedSite = Template.define("Effects/Wanted site", holder =>
    {
        holder.add<EffectBundle>();
        holder.add<MaterialReplacementHighlightEffect>(highlight =>
            (highlight.sourceMaterial, highlight.defaultOutlineWidth) = (Wanted, OutlineWidth));
    });

    /// <summary>The player can raise a wall here. Goes by itself.</summary>
    public static readonly Template WallReady = defineCallOut("Effects/Wall ready", "WALL READY", new(2, 1.5f, 0), goesByItself: true);

    /// <summary>The player has not found the platform that a tutorial has marked. The next platform may be near.</summary>
    public static readonly Template BuildHere = defineCallOut("Effects/Build here", "BUILD HERE", new(0, -1, 0), goesByItself: false);

    /// <summary>A line in the colour of what it leads to.</summary>
    public static void addLine(this SceneObject part, Colour colour) => part.add<LineRenderer>(line =>
    {
        (line.Width, line.Colour) = (0.035f, colour);
        line.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
    });

    /// <param name="side">From the middle of the mark to that of the label.</param>
    private static Template defineCallOut(string path, string label, Vector3 side, bool goesByItself) => Template.define(path, holder =>
    {
        // Stills of the battle leave out the interface.
        holder.Layer = GlobalLayers.UI;
        holder.add<EffectBundle>();
        holder.addLine(Palette.Amber);
        var mark = holder.addChild("Mark");
        mark.Layer = GlobalLayers.UI;
        mark.add<SpriteRenderer>(corners =>
            (corners.Sprite, corners.Colour, corners.SortingLayerId) = (brackets, Palette.Amber, GlobalSortingsLayers.inFrontOfDefault));
        mark.add<FadeableSpriteRenderer>();
        mark.add<RectTransform>(area => area.Size = brackets.Size);
        var text = addLabel(holder, label, Palette.AmberLight, hasPlate: true);
        text.SceneObject.add<KeepRectTransformInFrustum>();
        holder.add<FadeableLineRenderer>();
        holder.add<GraphicsFadeController>();
        holder.add<GraphicFlicker>(flicker => flicker.canFlickerWhenPaused = true);
        holder.add<SpriteHighlightWithTextLabelEffect>(callOut =>
        {
            (callOut.text, callOut.labelDistance) = (text, side.Length());
            if (goesByItself) callOut.rectTransformForOffScreenTest = mark.getComponent<RectTransform>();
            callOut.forwardDirection = holder.addChild("Side", pointer => pointer.Transform.Rotation = Rotations.look(side, -Vector3.UnitZ)).Transform;
        });
    });

    /// <summary>In the world, on a canvas of its own.</summary>
    private static TextLabel addLabel(SceneObject holder, string text, Colour colour, bool hasPlate = false)
    {
        var screen = holder.addChild("Label");
        screen.Layer = GlobalLayers.UI;
        screen.Transform.LocalScale = new(1 / FloatingTexts.PointsPerUnit);
        screen.add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayerId) = (CanvasMode.InWorld, GlobalSortingsLayers.UI));
        screen.add<RectTransform>();
        var box = screen.addBox("Text", 0, 0, 170, 30).at(Place.Middle);
        // The road is as pale as the letters.
        if (hasPlate) box.add<Image>(plate => (plate.Painting, plate.WantsTouches) = (PanelPainting.translucent(6), false));
        return box.add<TextLabel>(label =>
        {
            (label.Text, label.Style) = (text, letters);
            (label.Colour, label.Align) = (colour, TextAlign.Centre);
        });
    }

    private static Material define(string name, Colour colour, float overlay = 0.3f, float outline = 1)
    {
        var material = new Material(Shader.Highlight, name);
        material.setColour("_OverLayColor", colour.withAlpha(overlay));
        material.setColour("_OutlineColor", colour.withAlpha(outline));
        return material;
    }
}
