/*
 * Looks the controller up through sibling, which receives the field by reference.
 */
namespace Redoubt;

public sealed partial class ComponentAggregator
{
    private ComponentRef<AudioSourceController>? audioSourceController;

    public AudioSourceController? AudioSourceController => sibling(ref audioSourceController);
}
