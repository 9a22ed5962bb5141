namespace Redoubt;

public sealed class CommandCentrePrimaryStateManager : UnitPrimaryStateManager<ICommandCentreState>;
