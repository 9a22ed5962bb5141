using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flies in, sets down what was ordered, and flies off into the pool.</summary>
public sealed class CargoShipUnit : Unit
{
    private const float DeparturesSpeed = 30;

    /// <summary>World units a second, on average.</summary>
    public const float ArrivalSpeed = 15;

    public CargoShipUnit() => SecondaryLayer = SecondaryLayer.PlayerAirUnit;

    public AudioClip? ArriveEngineNoiseClip { get; set; }

    public AudioClip? LeaveEngineNoiseClip { get; set; }

    /// <param name="audioStartDelay">Seconds until its engines are heard.</param>
    public void deliverUpgrade(
        IUpgradeable towerPlatform, UnitUpgrade upgrade, Vector3 deliveryPosition, Vector3 exitPosition, float audioStartDelay)
    {
        if (ArriveEngineNoiseClip is { } noise) AudioSourceController?.playClipOnce(noise, audioStartDelay);
        var states = UnitPrimaryStateManager!;
        states.getStateInstance<MovingToPositionState>().withPosition(deliveryPosition).usingTween()
            .withAverageSpeed(ArrivalSpeed).executeImmediately();
        states.getStateInstance<DeliveringUnitUpgradeState>().withUpgradeableUnit(towerPlatform)
            .withUpgrade(upgrade).withExitPosition(exitPosition).withExitSpeed(DeparturesSpeed).queue();
    }
}
