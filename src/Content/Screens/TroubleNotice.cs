/*
 * Shows one notice at a time, for a limited time. While none is up, onFrame asks
 * PersistenceManager for trouble and passes its description to show, which other code can also
 * call with its own text. A notice goes when its time is over, when its button is pressed or when
 * another replaces it, each time through close.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells the player, over whatever he is doing, what is wrong with the game's files, such as that his progress is not safe.</summary>
internal sealed class TroubleNotice : SingletonManager
{
    /// <summary>Above every canvas of the scenes below.</summary>
    private const int Order = 2000;

    private const float TextWidth = 620;
    private const float SecondsToRead = 15;

    /// <summary>
    /// Null while nothing is shown; onFrame decides by it whether to count down or to ask for
    /// trouble.
    /// </summary>
    private SceneObject? plate;
    private float timeLeft;

    public void show(string text)
    {
        // Without this the older plate would stay on the screen with nothing left that refers to
        // it.
        close();
        timeLeft = SecondsToRead;
        plate = new SceneObject("Notice", SceneObject);
        plate.add<Canvas>(canvas => canvas.SortingOrder = Order);
        var row = plate.addRow(PanelPainting.translucent(14), 20, 18).at(Place.Top, 0, 110);
        row.addIcon(Icons.Warning, 0, 0, 40, Palette.Amber);
        row.addColumn(TextWidth).addParagraph(text);
        row.addIconButton(Icons.Cancel, Style.SmallestTarget, close).withSound(Sounds.Click);
    }

    protected override void onFrame()
    {
        if (plate is not null)
        {
            if ((timeLeft -= Time.RealDeltaTime) <= 0) close();
            return;
        }

        // Reached only without a plate, so that new trouble doesn't replace a text that is still
        // being read.
        if (PersistenceManager.takeTrouble() is not SavingTrouble.None and var trouble) show(describe(trouble));
    }

    /// <summary>
    /// None is sorted out by onFrame. A new kind of trouble needs its own case, or it gets the last
    /// text.
    /// </summary>
    private static string describe(SavingTrouble trouble) => trouble switch
    {
        SavingTrouble.Damaged =>
            "A file of your progress was damaged. The game uses its last good copy, if there is one, and keeps the damaged file.",
        SavingTrouble.NotSaved =>
            "Your progress can't be saved: the disk is full, or its folder is protected. You can play on. The game tries again with each save.",
        _ => "Redoubt is already running. What you earn in this second game will not be saved.",
    };

    private void close()
    {
        plate?.destroy();
        plate = null;
    }
}
