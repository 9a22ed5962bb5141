namespace Redoubt;

/// <summary>
/// The base of the marks by which state classes say which kind of unit they are for. A state manager that is asked for
/// a general state hands out its kind's version of it.
/// </summary>
public interface IState;

public interface IEnemyUnitState : IState;

public interface IFlyingEnemyUnitState : IEnemyUnitState;

public interface ITowerUnitPrimaryState : IState;

public interface ITowerUnitSecondaryState : IState;

public interface ICommandCentreState : IState;

public interface IFortificationPlatformWallState : IState;

public interface ICargoShipState : IState;

public interface ITowerPlatformState : IState;

public interface IBomberState : IState;

public interface IAirDroneState : IState;
