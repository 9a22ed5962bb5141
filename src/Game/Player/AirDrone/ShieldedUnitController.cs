using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps units from harm for a time. That goes on when the drone has left.</summary>
internal sealed class ShieldedUnitController(AirDroneManager airDroneManager, ResourceManager resourceManager)
{
    private readonly Dictionary<ISupportableByAirDrone, Shield> shields = [];

    private readonly record struct Shield(EffectBundle Effect, Routine? ScheduledStop, float EndTime, float Period);

    public float getFractionRemaining(ISupportableByAirDrone unit) => shields.TryGetValue(unit, out var shield)
        ? (shield.EndTime - TimeManager.TimeSinceLevelLoaded) / shield.Period
        : 0;

    /// <summary>A unit has one shield at a time.</summary>
    public void startShieldingUnit(float shieldingPeriod, ISupportableByAirDrone unitSupportedByAirDrone)
    {
        // The last one may be over, but not yet taken off.
        stopShieldingPlayerUnit(unitSupportedByAirDrone);
        var unit = unitSupportedByAirDrone.Unit!;
        var effect = resourceManager.loadInstance(airDroneManager.ShieldEffectTemplate, unit.Transform).getRequiredComponent<EffectBundle>();
        effect.apply(unit.SceneObject, automaticallyReleaseOnCompletion: true);
        unitSupportedByAirDrone.startShielding();
        airDroneManager.shieldStartAudio?.playRandom(airDroneManager.SceneObject);
        shields.Add(unitSupportedByAirDrone, new(effect, airDroneManager.startRoutine(stopLater(shieldingPeriod, unitSupportedByAirDrone)),
            TimeManager.TimeSinceLevelLoaded + shieldingPeriod, shieldingPeriod));
    }

    /// <summary>Of no effect on units without a shield.</summary>
    public void stopShieldingPlayerUnit(ISupportableByAirDrone unitSupportedByAirDrone)
    {
        if (!shields.Remove(unitSupportedByAirDrone, out var shield)) return;
        shield.ScheduledStop?.stop();
        unitSupportedByAirDrone.stopShielding();
        airDroneManager.shieldEndAudio?.playRandom(airDroneManager.SceneObject);
        if (!shield.Effect.IsInCacheOrIsBeingPreparedForCached) resourceManager.release(shield.Effect.SceneObject);
    }

    private IEnumerator<Wait?> stopLater(float seconds, ISupportableByAirDrone unit)
    {
        yield return Yielders.getWaitScaled(seconds);
        stopShieldingPlayerUnit(unit);
    }
}
