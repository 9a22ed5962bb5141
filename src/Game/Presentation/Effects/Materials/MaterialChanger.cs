namespace Redoubt;

/// <summary>Shows its own object with another material. A <see cref="MaterialReplacementTriggerVolume"/> puts it there.</summary>
public sealed class MaterialChanger : MaterialReplacementEffect<MaterialReplacementEffectController>;
