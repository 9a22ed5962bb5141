using Redoubt.Engine;

namespace Redoubt;

/// <summary>How the charge of an ability's button is tinted.</summary>
/// <param name="SelectedColour">While the player picks a place or a unit for the ability.</param>
public sealed record RechargeableAbilityButtonColours(Colour ChargingColour, Colour SelectedColour, Colour FullyCharged);
