namespace Redoubt;

/// <summary>The paths that enemies walk.</summary>
public sealed class EnemyPathManager : UnitPathManager;
