using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Starts the first wave. It stands by the command centre, whose radar is lit up until then.</summary>
public sealed class CommandCentreWaveStartButton : BaseButton, IDesiredPositionController
{
    private const float FadeTime = 0.5f;

    /// <summary>After a menu of the command centre has closed: a tap that was meant for that must not start the battle.</summary>
    private const float RestTime = 0.6f;

    /// <summary>From a platform's middle to its edges, as it is seen.</summary>
    private static readonly Vector2 platformSize = new(0.7f, 0.5f);

    /// <summary>Ways to the side, the shortest first.</summary>
    private static readonly float[] sidesteps = [0, -0.5f, 0.5f, -1, 1, -1.5f, 1.5f, -2, 2, -2.5f, 2.5f];

    /// <summary>From the command centre to the button, which never leaves the screen. It goes aside where it would cover a platform.</summary>
    public Vector2 offset;

    private MaterialReplacementHighlightWithButtonEffect highlightWithButtonEffect = null!;
    private GraphicFlicker? graphicFlicker;
    private CanvasGroup group = null!;
    private RectTransform rectangle = null!;
    private CommandCentre commandCentre = null!;
    private Tween fadeTween;
    private float rest;
    private TowerPlatform[] platforms = [];
    private float widestReach;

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
        rectangle = getRequiredComponent<RectTransform>();
        highlightWithButtonEffect = getRequiredComponent<MaterialReplacementHighlightWithButtonEffect>();
        graphicFlicker = SceneObject.getComponentInChildren<GraphicFlicker>(includeInactive: true);
        commandCentre = getComponentInFirstParent<CommandCentre>()!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (EnemyWaveSpawnManager.IfPresent is not { CurrentWaveNumber: 0 })
        {
            disappear();
            return;
        }

        platforms = PlayerUnitManager.IfPresent?.listAllTowerPlatforms().ToArray() ?? [];
        if (commandCentre.RadarSceneObject is { } radar) highlightWithButtonEffect.apply(radar);
        EnemyWaveSpawnManager.Instance.OnFirstWaveStartCallback.add(disappear);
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
        if (IsHiding || InGameUIManager.IfPresent is not { } manager) return;
        rest = manager.IsUnitMenuOpen ? RestTime : rest - Time.RealDeltaTime;
        show(rest <= 0);
        // Behind the loading screen its size isn't known yet.
        if (SceneManager.Instance.IsStarted) stepAside();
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
        EnemyWaveSpawnManager.Instance.OnFirstWaveStartCallback.remove(disappear);
        // An entrance's button may have started it during the fade.
        hide(() => EnemyWaveSpawnManager.Instance.spawnNextWave(expectedWaveNumber: 1));
    }

    /// <summary>The wider the view, the more of the ground it covers.</summary>
    private void stepAside()
    {
        var reach = rectangle.getAxisAlignedBoundingRectInWorldSpace().Size / 2 + platformSize;
        if (reach.X <= widestReach) return;
        widestReach = reach.X;
        foreach (var step in sidesteps)
        {
            offset.X = step;
            if (!isCoveringPlatform(reach)) return;
        }

        offset.X = 0;
    }

    private bool isCoveringPlatform(Vector2 reach)
    {
        foreach (var platform in platforms)
        {
            var distance = Vector2.Abs((platform.Position - DesiredPosition).asVector2());
            if (distance.X < reach.X && distance.Y < reach.Y) return true;
        }

        return false;
    }

    private void show(bool isShown) => (group.Alpha, group.Interactable, group.BlocksTouches) = (isShown ? 1 : 0, isShown, isShown);

    private void disappear() => SceneObject.Active = false;
}
