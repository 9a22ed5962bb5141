using Redoubt.Engine;

namespace Redoubt;

/// <summary>A text of any length; a new one is shown from its beginning.</summary>
public sealed class TextScrollViewController : EnhancedBehaviour
{
    public TextLabel textLabel = null!;
    public ScrollView scrollView = null!;

    private Tween fading;
    private Routine? change;

    public void changeText(string text, float fadeTime, float delay)
    {
        fading.kill();
        change?.stop();
        fading = textLabel.fadeTo(0, fadeTime).onComplete(() =>
        {
            textLabel.Text = text;
            fading = textLabel.fadeTo(1, fadeTime).withDelay(delay);
            // The player may have gone to another screen since.
            if (IsActiveAndEnabled) change = startRoutine(scrollToBeginning());
        });
    }

    private IEnumerator<Wait?> scrollToBeginning()
    {
        // The list takes the height of its text in the next frame.
        yield return null;
        yield return null;
        scrollView.Position = new(0, 1);
    }
}
