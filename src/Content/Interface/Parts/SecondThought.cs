using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lets a button ask once: the second press counts, unless the player waits too long or looks elsewhere.</summary>
public sealed class SecondThought : Component
{
    private const float TimeToThink = 4;

    /// <summary>Nobody has read the question sooner: the second press of a double click is no answer.</summary>
    private const float TimeToRead = 0.8f;

    private string usualText = "";
    private float timeLeft;

    public TextLabel Label { get; set; } = null!;

    public string Question { get; set; } = "";

    public Action Confirmed { get; set; } = null!;

    public void onPressed()
    {
        if (timeLeft > 0)
        {
            if (timeLeft > TimeToThink - TimeToRead) return;
            forget();
            Confirmed();
            return;
        }

        usualText = Label.Text;
        (Label.Text, Label.Colour) = (Question, Palette.Amber);
        timeLeft = TimeToThink;
    }

    protected override void onFrame()
    {
        if (timeLeft > 0 && (timeLeft -= Time.RealDeltaTime) <= 0) forget();
    }

    protected override void onDisabled()
    {
        if (timeLeft > 0) forget();
    }

    private void forget()
    {
        timeLeft = 0;
        (Label.Text, Label.Colour) = (usualText, Palette.Bone);
    }
}
