using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lights up the enemies' path while the player picks a place on it.</summary>
public sealed class PathAreaVisualisationManager : SingletonManager
{
    private const float FadeTime = 0.2f;

    private Material originalMaterial = null!;
    private float visibleAlpha;
    private Tween currentFadeTween;

    [InjectManager] private InputManager inputManager = null!;

    public MeshRenderer visualisationRenderer = null!;

    /// <summary>Shows the path only inside of a tower's range.</summary>
    public Material towerRangeMaskedMaterial = null!;

    public void startDrawInMask() => visualisationRenderer.SharedMaterial = towerRangeMaskedMaterial;

    public void stopDrawInMask() => visualisationRenderer.SharedMaterial = originalMaterial;

    protected override void onRegistered()
    {
        originalMaterial = visualisationRenderer.SharedMaterial!;
        visibleAlpha = visualisationRenderer.Colour.A;
        visualisationRenderer.Enabled = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        inputManager.OnInputModeChangeCallback.add(onInputModeChange);
    }

    private void onInputModeChange(InputMode oldMode, InputMode newMode)
    {
        if (isPickingPlace(newMode))
        {
            visualisationRenderer.Enabled = true;
            visualisationRenderer.Colour = visualisationRenderer.Colour.withAlpha(0);
            fadeTo(visibleAlpha);
        }
        else if (isPickingPlace(oldMode))
            fadeTo(0).onComplete(() => visualisationRenderer.Enabled = false);
    }

    private Tween fadeTo(float alpha)
    {
        currentFadeTween.kill();
        return currentFadeTween = Tweens.to(visualisationRenderer, static path => path.Colour.A,
            static (path, now) => path.Colour = path.Colour.withAlpha(now), alpha, FadeTime);
    }

    private static bool isPickingPlace(InputMode mode) => mode is InputMode.PickPositionOnPath or InputMode.PickEnemyOrPositionOnPath;
}
