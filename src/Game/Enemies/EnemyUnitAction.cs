namespace Redoubt;

/// <summary>Something that happens to an enemy on its way.</summary>
public abstract class EnemyUnitAction;
