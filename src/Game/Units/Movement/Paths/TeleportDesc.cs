namespace Redoubt;

/// <param name="FastTeleport">Leave and arrive with the quick effects.</param>
public sealed record TeleportDesc(bool FastTeleport);
