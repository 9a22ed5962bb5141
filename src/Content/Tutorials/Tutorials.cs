/*
 * Holds what the lessons of battles and of the main menu have in common: the managers, the text
 * box, the canvases and the small language in which lessons are written. For a level, the managers
 * come first, then the scripted first mission where it applies, then the lessons for battles. A
 * lesson is a snippet with a sequencer on a child object; add attaches the database entry, lets
 * the caller write the steps and closes the sequence with the snippet's completion.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What each scene teaches. Who has learned something never hears of it again.</summary>
public static partial class Tutorials
{
    private const int Order = 5;

    /// <summary>Below the marks on the ground.</summary>
    private const int StillOrder = -1000;

    /// <summary>Seconds of the battle between two lessons.</summary>
    private const float TimeToPlay = 30;

    /// <summary>Off where nobody learns: in tests and trial runs.</summary>
    public static bool AreShown { get; set; }

    internal static void addTo(Level level)
    {
        // A level without waves has no battle to teach, so it gets neither lessons nor a
        // TutorialScreen.
        if (!AreShown || level.Waves.Length == 0) return;
        var tutorials = new SceneObject("Tutorials");
        addManagers(tutorials);
        if (level.Number == 1) addFirstMission(tutorials);
        addBattleLessons(tutorials, level);
    }

    private static void addManagers(SceneObject tutorials)
    {
        // Only battles set this time; the main menu uses the same coordinator and leaves its value
        // alone.
        addKnowledge(tutorials).timeToPlay = TimeToPlay;
        tutorials.add<TutorialScreen>(screen =>
        {
            screen.content = tutorials.addChild("Screen");
            var back = addCanvas(screen.content, "Still", GlobalSortingsLayers.behindDefault, StillOrder);
            // Hidden at first, and without touches, so it can't take presses meant for the scene.
            screen.cameraImposterImage = back.addChild("Image", image => image.Active = false).add<RawImage>(image =>
            {
                image.WantsTouches = false;
                image.Rectangle.stretch();
            });
            // Below the counters: where the eye is, and away from the road's ends and the menus. At the lower edge are boxes and the drone's commands.
            var lines = addTextBox(addCanvas(screen.content, "Lines", GlobalSortingsLayers.UI, Order), screen);
            // Two places for the same box: up means 390 and 120 from the upper right, otherwise
            // 300 above the middle of the lower edge.
            screen.placeText = isUp => lines.at(isUp ? Place.UpperRight : Place.Bottom, isUp ? 390 : 0, isUp ? 120 : 300);
            screen.placeText(true);
        });
    }

    private static GlobalTutorialCoordinator addKnowledge(SceneObject tutorials)
    {
        tutorials.add<TutorialSnippetManager>();
        return tutorials.add<GlobalTutorialCoordinator>();
    }

    /// <summary>
    /// Fills in the text, the mark and the box of the given screen, and returns the row so that the
    /// caller can place it.
    /// </summary>
    private static SceneObject addTextBox(SceneObject canvas, TutorialScreen screen, float width = 700)
    {
        const float padding = 12, icon = 44;
        var row = canvas.addRow(PanelPainting.translucent(14), padding, 18);
        // The whole row is the button, so a press anywhere on the box reaches the screen.
        row.add<Button>().Clicked += screen.onTextClicked;
        row.addIcon(Icons.CommandCentre, 0, 0, icon, Palette.Amber);
        screen.text = row.addColumn(width).addParagraph("", Lettering.Sentence with { FontSize = 24 });
        screen.text.Colour = Palette.Bone;
        screen.goOnMark = row.addIcon(Icons.Play, 0, 0, 20, Palette.Amber).SceneObject;
        screen.goOnMark.Active = false;
        (screen.textBox, row.Active) = (row, false);
        return row;
    }

    private static SceneObject addCanvas(SceneObject parent, string name, int sortingLayer, int order) => parent.addChild(name, holder =>
    {
        holder.Layer = GlobalLayers.alwaysDraw;
        holder.add<Canvas>(canvas =>
            (canvas.Mode, canvas.SortingLayerId, canvas.SortingOrder) = (CanvasMode.InFrontOfCamera, sortingLayer, order));
    });

    /// <summary>A tutorial that says a few lines.</summary>
    private static T add<T>(SceneObject parent, TutorialInfo? entry, params string[] lines) where T : TutorialSnippet, new() =>
        add<T>(parent, entry, (_, sequence) =>
        {
            // No lines is allowed, and leaves just the completing step.
            foreach (var line in lines) sequence.say(line);
        });

    /// <summary>Its end comes by itself.</summary>
    private static T add<T>(SceneObject parent, TutorialInfo? entry, Action<T, Sequencer> write) where T : TutorialSnippet, new() =>
        new SceneObject(typeof(T).Name, parent).add<T>(snippet =>
        {
            snippet.tacticalDatabaseTutorialInfo = entry;
            // The child begins inactive, so that setting up a snippet doesn't start its lines.
            var lines = new SceneObject("Sequence", snippet.SceneObject, active: false);
            // Lessons may stop the battle while they speak, and the sequence must not stop with
            // it.
            snippet.sequencer = lines.add<Sequencer>(sequence => sequence.pauseAutomaticallyWithGame = false);
            write(snippet, snippet.sequencer);
            // Has to come after write, so that completion is the last step. Callers of add must
            // not append steps to the sequence afterwards.
            snippet.sequencer.then(snippet.onTutorialSnippetComplete);
        });

    /// <summary>
    /// Hands proceed to the screen, so the next step waits until the screen calls it.
    /// </summary>
    private static Sequencer say(this Sequencer sequence, string line) =>
        sequence.thenAwait(proceed => TutorialScreen.Instance.say(line, proceed));
}
