namespace Redoubt;

/// <summary>Plays what a level shows before the battle.</summary>
public abstract class Sequencer : EnhancedBehaviour
{
    public abstract void startSequence();
}
