using Redoubt.Engine;

namespace Redoubt;

/// <summary>The only way on after the campaign's last victory.</summary>
public sealed class ShowEndGameCreditsButton : InjectableEnhancedBehaviour
{
    [InjectComponent] private Button button = null!;

    public void enableInteraction() => button.Interactable = true;

    public void showEndGameCredits() => SceneManager.Instance.loadEndGameCredits(0);
}
