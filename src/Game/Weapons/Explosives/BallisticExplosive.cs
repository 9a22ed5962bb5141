namespace Redoubt;

/// <summary>Thrown or dropped: it is drawn as belonging to the ground on which it lands.</summary>
public class BallisticExplosive : ExplosiveProjectile;
