/*
 * Exchanges headline and body together: each old text fades out, is replaced while invisible, and
 * fades in after its own delay.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Name and briefing of the selected mission.</summary>
public sealed class MainMenuMissionBriefingTextController : EnhancedBehaviour
{
    public TextLabel headline = null!;
    public TextScrollViewController bodyTextScrollViewController = null!;

    private Tween fading;

    public void setText(string headlineText, float headlineDelay, string body, float bodyDelay, float fadeTime)
    {
        bodyTextScrollViewController.changeText(body, fadeTime, bodyDelay);
        // A quick change of mission may arrive during either fade; the field holds whichever is
        // current, so that one is stopped.
        fading.kill();
        fading = headline.fadeTo(0, fadeTime).onComplete(() =>
        {
            headline.Text = headlineText;
            fading = headline.fadeTo(1, fadeTime).withDelay(headlineDelay);
        });
    }
}
