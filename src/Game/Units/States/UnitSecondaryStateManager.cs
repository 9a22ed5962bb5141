namespace Redoubt;

/// <summary>Runs what a unit does besides, such as firing a second weapon.</summary>
public abstract class UnitSecondaryStateManager : UnitStateManager;

/// <typeparam name="TKind">The mark of the states made for this kind of unit.</typeparam>
public abstract class UnitSecondaryStateManager<TKind> : UnitSecondaryStateManager where TKind : IState
{
    protected override Type getDerivedStateType(Type requested) => getVersionFor<TKind>(requested);
}
