namespace Redoubt;

/// <summary>Runs what a unit as a whole does.</summary>
public abstract class UnitPrimaryStateManager : UnitStateManager;

/// <typeparam name="TKind">The mark of the states made for this kind of unit.</typeparam>
public abstract class UnitPrimaryStateManager<TKind> : UnitPrimaryStateManager where TKind : IState
{
    protected override Type getDerivedStateType(Type requested) => getVersionFor<TKind>(requested);
}
