namespace Redoubt;

/// <summary>The modes in which an enemy spawner takes part.</summary>
public sealed class MissionModeMask : EnhancedBehaviour
{
    public MissionMode MissionModes { get; set; }
}
