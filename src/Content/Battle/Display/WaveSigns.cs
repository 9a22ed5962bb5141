/*
 * Defines the sign as one template: a body with a turning arrow, a round button with the
 * countdown, and a plate that counts the coming enemies. Three components on the sign share these
 * pieces. NextEnemyWaveVisualisationController gets the ring and the part to rotate,
 * NextWaveStartButton calls the wave, and WaveSignDisplay writes the numbers, fades the body and
 * moves the plate. The last one also decides whether a press before the first wave is meant.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The arrow at each entrance that announces the next wave and calls it early.</summary>
internal static class WaveSigns
{
    private const float ArrowWidth = 88;
    private const float ArrowHeight = 128;
    private const float Display = 72;

    /// <summary>The display lies in the arrow's body, not in its middle.</summary>
    private const float ArrowShift = 20;

    /// <summary>Room for the tip on either side.</summary>
    private const float Width = 2 * (ArrowHeight / 2 + ArrowShift);
    private const float PlateHeight = 34;

    /// <summary>
    /// From the sign's middle to the plate's: 60 + 17 = 77. The arrow's sides and its back end 44
    /// from the middle (88 / 2 and 64 - 20), so the plate clears them by 16. The tip reaches 84,
    /// which is why WaveSignDisplay keeps the plate off the side to which the arrow points.
    /// </summary>
    private const float PlateDistance = 60 + PlateHeight / 2;

    /// <summary>Room for the plate above or below, with some air to the edge of the screen.</summary>
    private const float Height = 2 * (PlateDistance + PlateHeight / 2 + 12);

    private static readonly TextStyle seconds = Lettering.LargeNumber with { FontSize = 28 };

    public static readonly Template Sign = Template.define("Interface/Next wave", sign =>
    {
        sign.Layer = GlobalLayers.UI;
        sign.add<RectTransform>(area => area.Size = new(Width, Height));
        sign.add<CanvasGroup>();
        sign.add<UiAudioSourceController>();
        // Has no size of its own and only gathers what is seen, so that a single CanvasGroup,
        // added below, fades it all.
        var body = sign.addBox("Body", 0, 0, 0, 0).at(Place.Middle);
        // Holds nothing but the arrow: the controller rotates this box, and button, numbers and
        // plate stay upright.
        var turning = body.addBox("Turning", 0, 0, 0, 0).at(Place.Middle);
        turning.addPainting(new ArrowPlatePainting(Palette.Pink), 0, 0, ArrowWidth, ArrowHeight).at(Place.Middle, 0, -ArrowShift)
            .WantsTouches = false;
        var button = body.addButton(new DiscPainting(), 0, 0, Display, Display).at(Place.Middle);
        var display = button.Target!.SceneObject;
        // The faint ring stays whole as a track, and the pink one of the same size over it shows
        // the time that remains.
        addRing(display).Colour = Palette.Rim.withAlpha(0.6f);
        var ring = addRing(display);
        (ring.Colour, ring.Fill) = (Palette.Pink, FillKind.Clockwise);
        // Number, icon and question lie on the same spot. WaveSignDisplay shows one of them at a
        // time.
        var number = display.addText("", seconds, 0, 0, Display, Display, align: TextAlign.Centre);
        var waiting = display.addIcon(Icons.Wave, 0, 0, 38, Palette.Pink).at(Place.Middle);
        var question = display.addText("START?", Lettering.Tag with { FontSize = 17 }, 0, 0, Display, Display, Palette.Amber, TextAlign.Centre);
        var plate = body.addRow(new PlatePainting(new(7)), 7, 8).at(Place.Middle);
        plate.getComponent<Image>()!.WantsTouches = false;
        // WaveSignDisplay requires this component when it is created, so it has to be added first.
        sign.add<NextEnemyWaveVisualisationController>(controller =>
        {
            controller.remainingTimeVisualisation = ring;
            controller.rotationParent = turning.getComponent<RectTransform>()!;
            controller.callWaveEarlyCreditBonusVisualisationTemplate = FloatingTexts.Award;
        });
        var caller = sign.add<NextWaveStartButton>(caller => (caller.successfulAudio, caller.invalidAudio) = (Sounds.Click, Sounds.Refusal));
        sign.add<WaveSignDisplay>(content =>
        {
            // The first press gets false and only brings up the question; another within three
            // seconds gets true.
            caller.isFirstWaveMeant = content.confirmFirstWave;
            content.Question = question;
            (content.Seconds, content.Waiting, content.Body) = (number, waiting, body.add<CanvasGroup>());
            (content.Plate, content.PlateDistance) = (plate.getComponent<RectTransform>()!, PlateDistance);
            // The order is fixed by WaveSignDisplay.getClass, whose result is the index here: 0
            // for walkers, 1 for armoured ones, 2 for flyers.
            content.Counts = [addCount(plate, Icons.Swarm), addCount(plate, Icons.Armoured), addCount(plate, Icons.Flyer)];
            content.Toughness = addValue(plate, Icons.Health, Palette.Amber, "x8.8");
        });
    });

    private static Image addRing(SceneObject display)
    {
        var ring = display.addPainting(new RingPainting(5), 0, 0, Display - 8, Display - 8).at(Place.Middle);
        ring.WantsTouches = false;
        return ring;
    }

    private static TextLabel addCount(SceneObject plate, Icon icon) => addValue(plate, icon, Palette.Pink, "88");

    private static TextLabel addValue(SceneObject plate, Icon icon, Colour colour, string widest)
    {
        // Each value needs a row of its own, because WaveSignDisplay hides the text's parent when
        // there is nothing to tell, and the icon must vanish with it.
        var pair = plate.addRow(spacing: 3);
        pair.addIcon(icon, 0, 0, 20, colour);
        // The text given here only stands in until WaveSignDisplay is enabled and sets the real
        // number.
        var value = pair.addText(widest, Lettering.Tag);
        // Late waves of Survival count hundreds.
        value.FitsText = true;
        return value;
    }
}
