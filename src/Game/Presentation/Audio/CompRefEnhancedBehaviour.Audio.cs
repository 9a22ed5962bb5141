/*
 * Reads the controller from the unit's component aggregator; callers must expect null.
 */
namespace Redoubt;

public abstract partial class CompRefEnhancedBehaviour
{
    public AudioSourceController? AudioSourceController => UnitComponentAggregator.AudioSourceController;
}
