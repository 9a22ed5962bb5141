namespace Redoubt;

/// <summary>The limits of a flight, in world units and seconds.</summary>
public readonly record struct MotionAttributes(float PathEntryAndExitSpeed, float MaxRateOfChangeInSpeed, float MaxSpeed);
