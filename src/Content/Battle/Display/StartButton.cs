/*
 * Puts a single wide button on a screen canvas of its own, a child of the command centre's object.
 * The holder carries the parts that act: sound, highlight, placement within the view and
 * CommandCentreWaveStartButton. The painted face inside it carries icon and text, and the caller
 * gets the holder.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Stands by the command centre until the first wave.</summary>
internal static class StartButton
{
    public static SceneObject addStartButton(this SceneObject centre)
    {
        var screen = centre.addChild("Screen");
        screen.Layer = GlobalLayers.UI;
        // Order -1 sorts this canvas behind those of the same UI layer whose order is 0 or higher.
        screen.add<Canvas>(canvas =>
            (canvas.Mode, canvas.SortingLayerId, canvas.SortingOrder) = (CanvasMode.InFrontOfCamera, GlobalSortingsLayers.UI, -1));
        var holder = screen.addBox("Start button", 0, 0, 232, 60).at(Place.Middle);
        holder.add<CanvasGroup>();
        holder.add<UiAudioSourceController>();
        var face = holder.addButton(new CommitPainting(12), 0, 0, 232, 60).Target!.SceneObject;
        face.addIcon(Icons.Wave, 0, 0, 32, Palette.Ink).at(Place.Left, 16);
        var text = face.addText("FIRST WAVE", Lettering.Name, Palette.Ink).at(Place.Left, 60);
        // The flicker sits on the text's own object, so icon and frame are not its target.
        text.SceneObject.add<GraphicFlicker>(flicker => (flicker.alphaMinRange, flicker.timeBetweenFlickers) = (new(0.45f, 0.7f), new(1.2f, 3)));
        holder.addLine(Palette.Amber);
        holder.add<MaterialReplacementHighlightWithButtonEffect>(highlight => highlight.sourceMaterial = Highlights.LitRadar);
        holder.add<KeepRectTransformInFrustum>(place => place.upperMargin = BattleCounters.LowerEdge);
        holder.add<CommandCentreWaveStartButton>(button =>
            (button.offset, button.successfulAudio, button.invalidAudio) = (new(0, -1.3f), Sounds.Click, Sounds.Refusal));
        return holder;
    }
}
