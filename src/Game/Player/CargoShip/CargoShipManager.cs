using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sends a ship to every platform that waits for a tower.</summary>
public sealed class CargoShipManager : SingletonManager
{
    public const float HoverHeight = 6.2f;
    private const float DistanceToExit = 60;

    /// <summary>The end of the arrival sound is heard while the ship hovers already.</summary>
    private const float ArrivalSoundAfterApproach = 4.5f;

    private const float AcknowledgementDelay = 0.5f;
    private const int ExitAngleInDegrees = 30;

    /// <summary>Of the ships' way in and out, about the level's up vector.</summary>
    private const int ApproachAngleInDegrees = -45;

    public Template cargoShipTemplate = null!;

    public Audio? upgradeRequestReceivedAudio;

    /// <summary>From the point above the platform to the middle of the hovering ship.</summary>
    public Vector3 towerToDeployPositionOffset = new(0.587f, 0.175f, 0.2078f);

    /// <summary>Ships come in through its boundary.</summary>
    public Collider pathBoundingCollider = null!;

    private float effectiveArriveAudioClipLength;
    private float arrivalSpeed;

    public Callback OnDeliveryRequested { get; } = new();

    public void deliverUpgrade(IUpgradeable towerPlatform, UnitUpgrade? upgrade)
    {
        if (upgrade is null)
        {
            logError("Not upgrade provided");
            return;
        }

        upgradeRequestReceivedAudio?.playRandom(SceneObject, delay: AcknowledgementDelay);
        OnDeliveryRequested.invoke();

        var approach = SceneManager.Instance.getLookVectorFromAngleAroundYAxis((ApproachAngleInDegrees - 180).wrapTo360());
        var hoverPosition = towerPlatform.Position + SceneManager.Instance.BaseUpVector * HoverHeight;
        if (pathBoundingCollider.WorldBounds.findEntry(hoverPosition, approach) is not { } distance)
        {
            logError("Could not find path entry point on bounding volume");
            // The player has paid, and the platform waits.
            towerPlatform.deploy(upgrade);
            return;
        }

        // The approach ends with the part of the sound that belongs to it: a long one begins in silence, a short one farther away.
        var distanceHeard = effectiveArriveAudioClipLength * arrivalSpeed;
        var silence = MathF.Max(0, MathF.Abs(distance) - distanceHeard);
        if (silence == 0) distance = MathF.CopySign(distanceHeard, distance);
        var ship = ResourceManager.Instance.loadInstance(cargoShipTemplate, hoverPosition + approach * distance)
            .getRequiredComponent<CargoShipUnit>();
        var delivery = hoverPosition + towerToDeployPositionOffset;
        var exit = delivery + SceneManager.Instance.getLookVectorFromAngleAroundYAxis(ExitAngleInDegrees) * DistanceToExit;
        ship.deliverUpgrade(towerPlatform, upgrade, delivery, exit, silence / arrivalSpeed);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var ship = cargoShipTemplate.read<CargoShipUnit>()!;
        arrivalSpeed = CargoShipUnit.ArrivalSpeed;
        effectiveArriveAudioClipLength = MathF.Max(0, (ship.ArriveEngineNoiseClip?.Length ?? 0) - ArrivalSoundAfterApproach);
    }
}
