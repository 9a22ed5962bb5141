namespace Redoubt;

/// <summary>The gun on the command centre's roof.</summary>
public sealed class CommandCentreTurretUpgrade : CommandCentreUpgrade;
