using System.Numerics;

namespace Redoubt;

/// <summary>The time and the first velocity of a shot on a free arc.</summary>
public readonly record struct FlightProperties(float FlightTime, Vector3 StartingVelocity);
