using Redoubt.Engine;

namespace Redoubt;

/// <summary>The only way on after the campaign's last victory.</summary>
public sealed class ShowEndGameCreditsButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private Button button = null!;
    [InjectManager] private SceneManager sceneManager = null!;

    public void enableInteraction() => button.Interactable = true;

    public void showEndGameCredits() => sceneManager.loadEndGameCredits(0);
}
