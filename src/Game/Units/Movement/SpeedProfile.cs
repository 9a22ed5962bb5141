namespace Redoubt;

/// <summary>
/// How far a flight has come: it speeds up evenly, flies on at its highest speed and slows down the same way, so that it
/// ends at the speed it began with.
/// </summary>
public readonly struct SpeedProfile
{
    private readonly float entrySpeed;
    private readonly float acceleration;
    private readonly float highestSpeed;
    private readonly float accelerationTime;
    private readonly float cruisingTime;

    public SpeedProfile(MotionAttributes limits, float length)
    {
        (entrySpeed, acceleration, highestSpeed) = limits;
        if (length <= 0) return;
        if (acceleration <= 0 || highestSpeed <= entrySpeed)
        {
            highestSpeed = entrySpeed;
            cruisingTime = length / entrySpeed;
            return;
        }

        // A way too short for the highest speed has its peak in the middle.
        highestSpeed = MathF.Min(highestSpeed, MathF.Sqrt(entrySpeed * entrySpeed + acceleration * length));
        accelerationTime = (highestSpeed - entrySpeed) / acceleration;
        var accelerationDistance = (entrySpeed + highestSpeed) / 2 * accelerationTime;
        cruisingTime = MathF.Max(0, length - 2 * accelerationDistance) / highestSpeed;
    }

    public float Duration => 2 * accelerationTime + cruisingTime;

    public float getDistanceAfter(float seconds)
    {
        var speedingUp = MathF.Min(seconds, accelerationTime);
        var distance = entrySpeed * speedingUp + acceleration / 2 * speedingUp * speedingUp;
        distance += highestSpeed * Math.Clamp(seconds - accelerationTime, 0, cruisingTime);
        var braking = Math.Clamp(seconds - accelerationTime - cruisingTime, 0, accelerationTime);
        return distance + highestSpeed * braking - acceleration / 2 * braking * braking;
    }
}
