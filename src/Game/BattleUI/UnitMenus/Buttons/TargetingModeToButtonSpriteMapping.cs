using Redoubt.Engine;

namespace Redoubt;

/// <summary>How the button looks while the tower uses the mode.</summary>
public sealed record TargetingModeToButtonSpriteMapping(TargetingMode TargetingMode, string Name, IPainting Image);
