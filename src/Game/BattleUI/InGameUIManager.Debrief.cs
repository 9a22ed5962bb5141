/*
 * Clears the battle's interface away and brings up the debrief, in steps that are spread over time
 * by two iterators. Their code runs only as they are advanced, so calling them does nothing by
 * itself. Defeat shows its headline and, at the frame's end, the debrief; victory lets the battle
 * run on around its headline and pauses it just before the debrief.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The way from the battle's end to the debrief.</summary>
public sealed partial class InGameUIManager
{
    /// <summary>Real seconds before and after the headline of a victory.</summary>
    private const float SuccessWait = 2;

    private const float HudFadeTime = 0.5f;

    public CanvasGroup? HUD { get; set; }

    public MissionDebriefController? MissionDebrief { get; set; }

    /// <summary>Nothing is left to command.</summary>
    public void fadeOutInGameHUD()
    {
        hideInGameMenu();
        InputManager.IfPresent?.tryCancelPicking();
        closeAllInGameMenusAndDeselectUnits();
        if (!HUD.exists()) return;
        // Set at once, so that the HUD takes no touches during the half second in which it can
        // still be seen.
        HUD.BlocksTouches = false;
        fade(HUD, HudFadeTime, 0);
    }

    public void disableInGameHUD()
    {
        InputManager.IfPresent?.tryCancelPicking();
        if (HUD.exists()) HUD.SceneObject.Active = false;
    }

    public IEnumerator<Wait?> displayMissionFailureDebriefing()
    {
        prepareForInGameModalUI();
        MissionDebrief?.initialiseMissionFailureDebriefTextHeadline();
        yield return Wait.FrameEnd;
        MissionDebrief?.display(isSuccess: false);
    }

    public IEnumerator<Wait?> displayMissionSuccessfulDebriefing()
    {
        // Both waits count real time, so the debrief comes about 4 seconds after the start
        // whatever the battle's speed is.
        yield return Yielders.getWaitRealTime(SuccessWait);
        hideInGameMenu();
        InputManager.IfPresent?.tryCancelPicking();
        closeAllInGameMenusAndDeselectUnits();
        CameraManager.IfPresent?.enableCameraControls(false);
        MissionDebrief?.playMissionSuccessfulDebriefTextHeadlineAnimation();
        if (HUD.exists()) fade(HUD, HudFadeTime, 0);
        yield return Yielders.getWaitRealTime(SuccessWait);
        SceneManager.Instance.pause(PauseOwner.Debrief);
        prepareForInGameModalUI();
        MissionDebrief?.display(isSuccess: true);
    }
}
