/*
 * Has a dying wall use the state that plays an animation.
 */
namespace Redoubt;

public sealed class FortificationWallPrimaryStateManager : UnitPrimaryStateManager
{
    public override DyingState getDyingState() => getStateInstance<AnimatedDyingState>();
}
