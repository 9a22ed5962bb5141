using Redoubt.Engine;

namespace Redoubt;

/// <summary>Leaves the battle for the main menu.</summary>
public sealed class ExitToMainMenuButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private Button button = null!;

    /// <summary>Until then the button may be there without working.</summary>
    public void enableInteraction() => button.Interactable = true;

    public void loadMainMenu() => SceneManager.Instance.loadMainMenu(0);
}
