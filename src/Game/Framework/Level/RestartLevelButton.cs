using Redoubt.Engine;

namespace Redoubt;

/// <summary>Begins the battle anew.</summary>
public sealed class RestartLevelButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private Button button = null!;

    /// <summary>Until then the button may be there without working.</summary>
    public void enableInteraction() => button.Interactable = true;

    public void restartLevel() => SceneManager.Instance.restartLevel(0);
}
