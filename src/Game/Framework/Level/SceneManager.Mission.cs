using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>How the mission ends: it is won or lost once, and never both.</summary>
public sealed partial class SceneManager
{
    /// <summary>Real seconds in which the view goes to what decided the battle, and half the height of what it shows then.</summary>
    private const float TimeToLookAtEnd = 1.1f, ViewOfEnd = 4.6f;

    /// <summary>The mission whose end is the end of the campaign.</summary>
    public static int LastMissionId { get; set; }

    public MissionIdentifier? MissionIdentifier { get; set; }

    public int MissionId => MissionIdentifier?.MissionUniqueId ?? 0;

    public bool IsMissionComplete { get; private set; }

    /// <summary>From the loss of the unit to protect to the end of the battle; scaled seconds.</summary>
    public float TimeFromLossToDebrief { get; set; } = 1.5f;

    /// <summary>The campaign has just been won.</summary>
    public bool IsFirstCompletionOfGame { get; private set; }

    /// <summary>From the loss of the unit to protect on, before the debrief tells it.</summary>
    public bool IsMissionFailed { get; private set; }

    public bool IsBattleOver => IsMissionComplete || IsMissionFailed;

    /// <summary>Won or lost, before anything of it is seen.</summary>
    public Callback OnBattleEndCallback { get; } = new();

    /// <summary>All health that the unit to protect has lost, whether it was healed or not.</summary>
    public float UnitToProtectTotalDamageReceived { get; private set; }

    /// <summary>Its loss is the mission's failure.</summary>
    public TargetOfEnemyUnit? UnitToProtect
    {
        get;
        set
        {
            if (field == value || value is null) return;
            field?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetToProtectedIsKilled);
            field?.OnHealthChange.remove(onUnitToProtectHealthChange);
            field = value;
            field.OnHealthChange.add(onUnitToProtectHealthChange);
            field.registerOnTargetCanNoLongerBeAttackedCallback(onTargetToProtectedIsKilled);
        }
    }

    public static bool isLastMission(int missionId) => missionId == LastMissionId;

    /// <summary>A fresh record when the mission has none.</summary>
    public static MissionData getMissionData(int missionId) => PersistenceManager.loadMissionData(missionId) ?? new();

    public static bool isMissionCompleteInCampaignMode(int missionId) =>
        PersistenceManager.loadMissionData(missionId)?.isMissionCompleteInCampaignMode() ?? false;

    /// <summary>Each mission opens with a victory in the one before, in whatever mode.</summary>
    public static bool isMissionUnlocked(int missionId) =>
        missionId == 1 || Enum.GetValues<MissionMode>().Any(getMissionData(missionId - 1).isMissionCompleted);

    /// <summary>The last wave is beaten.</summary>
    public void onLevelCompleted()
    {
        if (IsMissionFailed) return;
        if (IsMissionComplete)
        {
            logError("Mission already completed");
            return;
        }

        AnalyticsController.onLevelComplete(MissionMode);
        IsMissionComplete = true;
        // At once: nobody loses a victory by closing the game too early.
        IsFirstCompletionOfGame = isLastMission(MissionId) && !isMissionCompleteInCampaignMode(MissionId);
        saveCurrentLevelAsComplete();
        endBattle(isSuccess: true);
        if (UIManager.exists()) startRoutine(UIManager.displayMissionSuccessfulDebriefing());
    }

    /// <summary>Wherever the player was looking, he sees what decides the battle, at its own speed.</summary>
    public void leadViewToEnd(Vector3 place)
    {
        fastForwardTime(1);
        if (CameraManager.IfPresent is not { } camera) return;
        camera.enableCameraControls(false);
        camera.PlayerOrthographicCameraController?.closeInOn(place.asVector2(), ViewOfEnd, TimeToLookAtEnd);
    }

    /// <summary>Nothing that was under way may hold the results back.</summary>
    private void endBattle(bool isSuccess)
    {
        UnitToProtect?.endLowHealthAlarm();
        OnBattleEndCallback.invoke();
        if (UIManager.exists()) UIManager.MissionDebrief?.payResults(isSuccess);
    }

    private void onUnitToProtectHealthChange(float change) => UnitToProtectTotalDamageReceived += MathF.Max(0, -change);

    private void saveCurrentLevelAsComplete()
    {
        var record = getMissionData(MissionId);
        record.setMissionCompleted(MissionMode);
        PersistenceManager.save(MissionId, record);
    }

    private void onTargetToProtectedIsKilled(AttackableTarget target)
    {
        if (IsMissionComplete)
        {
            logError("Mission failed after mission completed!");
            return;
        }

        AnalyticsController.onLevelFail(EnemyWaveSpawnManager.IfPresent?.CurrentWaveNumber ?? 0, MissionMode);
        IsMissionFailed = true;
        endBattle(isSuccess: false);
        startRoutine(missionFailed(target.Position));
    }

    private IEnumerator<Wait?> missionFailed(Vector3 place)
    {
        UIManager?.fadeOutInGameHUD();
        leadViewToEnd(place);
        yield return Yielders.getWaitScaled(TimeFromLossToDebrief);
        UIManager?.disableInGameHUD();
        if (CameraManager.IfPresent is not { } camera)
        {
            showFailure();
            yield break;
        }

        camera.playFullScreenAnimatedNoiseEffect(showFailure);
    }

    private void showFailure()
    {
        pause(PauseOwner.Debrief);
        if (UIManager.exists()) startRoutine(UIManager.displayMissionFailureDebriefing());
    }
}
