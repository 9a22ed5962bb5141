using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Starts the first wave. It stands by the command centre, whose radar is lit up until then.</summary>
public sealed class CommandCentreWaveStartButton : BaseButton, IDesiredPositionController
{
    private const float FadeTime = 0.5f;

    /// <summary>From the command centre to the button, which never leaves the screen.</summary>
    public Vector2 offset;

    private MaterialReplacementHighlightWithButtonEffect highlightWithButtonEffect = null!;
    private GraphicFlicker? graphicFlicker;
    private CanvasGroup group = null!;
    private CommandCentre commandCentre = null!;
    private Tween fadeTween;

    public bool IsHiding => fadeTween.IsPlaying;

    public Vector3 DesiredPosition => commandCentre.Position.plus(offset);

    public void hide(Action? onHidden)
    {
        if (IsHiding) return;
        graphicFlicker?.Enabled = false;
        group.Interactable = false;
        fadeTween = group.fadeTo(0, FadeTime).onComplete(() =>
        {
            onHidden?.Invoke();
            SceneObject.Active = false;
        });
    }

    protected override void onCreated()
    {
        base.onCreated();
        group = getRequiredComponent<CanvasGroup>();
        highlightWithButtonEffect = getRequiredComponent<MaterialReplacementHighlightWithButtonEffect>();
        graphicFlicker = SceneObject.getComponentInChildren<GraphicFlicker>(includeInactive: true);
        commandCentre = getComponentInFirstParent<CommandCentre>()!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (EnemyWaveSpawnManager is null)
        {
            disappear();
            return;
        }

        if (commandCentre.RadarSceneObject is { } radar) highlightWithButtonEffect.apply(radar);
        EnemyWaveSpawnManager.registerOnFirstWaveStartCallbacks(disappear);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        // It comes back after the building's rise to its second level.
        show(true);
        highlightWithButtonEffect.Enabled = true;
        graphicFlicker?.Enabled = true;
    }

    protected override void onFrame()
    {
        if (!IsHiding && InGameUIManager is { } manager) show(!manager.IsUnitMenuOpen);
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        fadeTween.kill();
        highlightWithButtonEffect.Enabled = false;
    }

    protected override void onClick()
    {
        if (IsHiding) return;
        onValidButtonClick();
        EnemyWaveSpawnManager.deregisterOnFirstWaveStartCallbacks(disappear);
        // An entrance's button may have started it during the fade.
        hide(() => EnemyWaveSpawnManager.spawnNextWave(expectedWaveNumber: 1));
    }

    private void show(bool isShown) => (group.Alpha, group.Interactable, group.BlocksTouches) = (isShown ? 1 : 0, isShown, isShown);

    private void disappear() => SceneObject.Active = false;
}
