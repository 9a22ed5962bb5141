/*
 * Gives walls AnimatedDyingState wherever DyingState is asked for; other types pass unchanged.
 */
namespace Redoubt.Content;

internal sealed class TrialWallStates : UnitPrimaryStateManager<IFortificationPlatformWallState>
{
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(DyingState) ? typeof(AnimatedDyingState) : requested;
}
