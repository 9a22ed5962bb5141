using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the light bar of a platform says about the special attack of its tower.</summary>
public sealed record SpecialAbilityLightBarColours(Colour ChargingColour, Colour FullyCharged, Colour ActiveColour, Colour CoolDownPeriod);
