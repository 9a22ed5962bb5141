using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player sees when the battle is over.</summary>
public sealed partial class MissionDebriefController : InjectableEnhancedBehaviour
{
    public TextLabel Headline { get; set; } = null!;

    public string SuccessText { get; set; } = "";

    public string FailureText { get; set; } = "";

    /// <summary>The buttons and whatever comes after the headline.</summary>
    public SceneObject Panel { get; set; } = null!;

    public ExitToMainMenuButton ExitButton { get; set; } = null!;

    public RestartLevelButton RestartButton { get; set; } = null!;

    public void showHeadline(bool isSuccess)
    {
        SceneObject.Active = true;
        Panel.Active = false;
        Headline.Text = isSuccess ? SuccessText : FailureText;
    }

    /// <summary>A victory is saved here.</summary>
    public void open(bool isSuccess)
    {
        Panel.Active = true;
        if (isSuccess) GlobalManagerRegistry.getManager<SceneManager>()?.saveCurrentLevelAsComplete();
        ExitButton.enableInteraction();
        RestartButton.enableInteraction();
    }
}
