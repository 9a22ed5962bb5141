using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Numbers that float over the battlefield for a moment.</summary>
internal static class FloatingTexts
{
    /// <summary>Of the interface, for each unit of the world: readable in the widest view.</summary>
    public const float PointsPerUnit = 85;

    private static readonly TextStyle letters = Lettering.LargeNumber with { FontSize = 27, LetterSpacing = -0.05f, Shadow = Palette.Ink };

    public static readonly Template DeathCredits = define<DeathCredits>("Death credits", -1, letters, _ => { });

    public static readonly Template Award = define<TextAwardVisualisationController>("Award", 1, letters with { FontSize = 44 }, award =>
        (award.powerUpColour, award.powerDownColour) = (Palette.Amber, Palette.Red));

    /// <summary>Above a unit: how much stronger or weaker it has become, or what its sale has returned.</summary>
    public static readonly TemplateDesc<TextAwardVisualisationController> Boost = new(define<TextAwardVisualisationController>(
        "Boost", 1, letters with { FontSize = 36 }, boost =>
        {
            (boost.powerUpColour, boost.powerDownColour) = (Palette.Amber, Palette.Red);
            (boost.fadeDelayTime, boost.rise) = (0.8f, 0.6f);
        }))
    {
        PositionOffset = new(0, 0.75f, 0),
    };

    private static Template define<T>(string name, int order, TextStyle style, Action<T> configure) where T : Component, new() =>
        Template.define($"Interface/{name}", holder =>
        {
            var screen = holder.addChild("Canvas");
            screen.Layer = GlobalLayers.UI;
            screen.Transform.LocalScale = new(1 / PointsPerUnit);
            screen.add<Canvas>(canvas =>
                (canvas.Mode, canvas.SortingLayerId, canvas.SortingOrder) = (CanvasMode.InWorld, GlobalSortingsLayers.UI, order));
            screen.add<RectTransform>();
            screen.addText("", style, 0, 0, 0, 0, Palette.Amber, TextAlign.Centre).at(Place.Middle);
            holder.add<GraphicsFadeController>();
            holder.add(configure);
        });
}
