using Redoubt.Engine;

namespace Redoubt;

/// <summary>The first wall that is ready; and after it has been raised, the abilities, which charge in the same way.</summary>
public sealed class OnFortificationWallFirstChargedTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>The player may keep the wall for later.</summary>
    private const float Patience = 25;

    private const float TimeBeforeAbilities = 20;

    private FortificationPlatformBase subjectWall = null!;

    /// <summary>Who had enemies at his walls until the last lesson came gets this one when he plays the mission again.</summary>
    protected override bool IsTutorialComplete
    {
        get => Progress is { IsPlutoTutorialComplete: true, IsFortificationWallTutorialComplete: true };
        set => Progress.IsFortificationWallTutorialComplete = value;
    }

    private static PlayerUnitManager PlayerUnits => PlayerUnitManager.Instance;

    private static SpecialAbilityManager Abilities => SpecialAbilityManager.Instance;

    public void showFortificationPlatformUpgradeMenu()
    {
        subjectWall.instantlyHideFullyChargedHighlightEffect();
        selectAlone(subjectWall, InGameUIManager.Instance.UpgradeMenu!.SceneObject);
    }

    /// <summary>The menu stays open, and the battle goes on; others may teach something meanwhile.</summary>
    public void letThePlayerRaiseTheWall()
    {
        TutorialScreen.hideText();
        resumeGame();
        stayThere();
        GlobalTutorialCoordinator.IsTutorialPlaying = false;
    }

    public void waitForSpecialAbilityTutorial(Action proceed) => startRoutine(waitForWall(() =>
        startWhenPlayerIsFree(static () => true, proceed)));

    public void desaturateAllButSpecialAbilities()
    {
        pauseAndDisableInputs();
        pulseAbilities(true);
        TutorialScreen.desaturateAllBut(Abilities.SceneObject);
    }

    public override void onTutorialSnippetComplete()
    {
        pulseAbilities(false);
        base.onTutorialSnippetComplete();
    }

    protected override void listen()
    {
        foreach (var wallBase in PlayerUnits.FortificationPlatformBases) wallBase.OnFullyChargedCallback.add(onAnyWallFullyCharged);
    }

    private static void pulseAbilities(bool isOn) => Abilities.getComponent<GraphicColourPulse>()?.Enabled = isOn;

    private void onAnyWallFullyCharged(FortificationPlatformBase wallBase)
    {
        foreach (var other in PlayerUnits.FortificationPlatformBases) other.OnFullyChargedCallback.remove(onAnyWallFullyCharged);
        // He may raise one before; then the next wall will do.
        startWhenPlayerIsFree(() => PlayerUnits.FortificationPlatformBases.Any(isReady),
            () => startLesson(PlayerUnits.FortificationPlatformBases.First(isReady)));
    }

    private bool isReady(FortificationPlatformBase wallBase) =>
        wallBase is { FortificationPlatformWall: null, FractionCharged: >= 1 } && isQuietAt(wallBase.Position);

    private void startLesson(FortificationPlatformBase wallBase)
    {
        subjectWall = wallBase;
        // Who raises it at once has read enough.
        wallBase.OnWallDeployedCallback.add(_ => TutorialScreen.onTextClicked());
        pauseAndDisableInputs();
        moveCameraTo(wallBase.Position, startSequence);
    }

    private IEnumerator<Wait?> waitForWall(Action proceed)
    {
        for (var waited = 0f; waited < Patience && subjectWall.FortificationPlatformWall is null; waited += Time.DeltaTime) yield return null;
        yield return Yielders.getWaitScaled(TimeBeforeAbilities);
        proceed();
    }
}
