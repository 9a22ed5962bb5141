/*
 * Starts the lesson when a unit enters the air drone's support range and tryClaim succeeds;
 * without an AirDroneManager it listens to nothing.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>When the drone first strengthens somebody.</summary>
public sealed class OnAirDroneFirstUsedTutorialSnippet : BattleTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsAirDroneTutorialComplete;
        set => Progress.IsAirDroneTutorialComplete = value;
    }

    protected override void listen() =>
        AirDroneManager.IfPresent?.OnUnitEntersSupportRangeCallback.add(onUnitInRangeOfAirDrone);

    private void onUnitInRangeOfAirDrone(ISupportableByAirDrone unit)
    {
        // Asked before anything is paused, so a refused claim leaves the battle and the player's
        // menus as they were.
        if (!tryClaim()) return;
        pauseAndDisableInputs();
        TutorialScreen.desaturateAllBut(Scenes.findFirst<AirDroneUnit>(includeInactive: false)!.SceneObject,
            Scenes.findFirst<AirDroneButton>(includeInactive: false)!.commandMenuParent);
        startSequence();
    }
}
