/*
 * Has the command centre die through CommandCentreDyingState, which ends as soon as it is entered.
 */
namespace Redoubt;

public sealed class CommandCentrePrimaryStateManager : UnitPrimaryStateManager
{
    public override DyingState getDyingState() => getStateInstance<CommandCentreDyingState>();
}
