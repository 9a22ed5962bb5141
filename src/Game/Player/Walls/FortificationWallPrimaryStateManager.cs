namespace Redoubt;

public sealed class FortificationWallPrimaryStateManager : UnitPrimaryStateManager<IFortificationPlatformWallState>;
