/*
 * Gives a tower TrialWatchingState wherever IdleState is asked for; other types pass unchanged.
 */
namespace Redoubt.Content;

internal sealed class TrialTowerStates : UnitPrimaryStateManager
{
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(IdleState) ? typeof(TrialWatchingState) : requested;
}
