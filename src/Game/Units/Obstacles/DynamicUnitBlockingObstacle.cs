namespace Redoubt;

/// <summary>An obstacle that rises out of the ground.</summary>
public class DynamicUnitBlockingObstacle : AttackableUnitBlockingObstacle;
