namespace Redoubt;

/// <summary>The layers of scene objects, for physics and for what a camera draws.</summary>
public static class GlobalLayers
{
    public const int noCollision = 1;
    public const int enemyUnit = 2;
    public const int playerTowerUnit = 3;
    public const int damageVolume = 4;
    public const int renderEffectVolume = 5;
    public const int obstruction = 6;
    public const int enemyUnitWeaponRange = 7;
    public const int playerUnitWeaponMaxRange = 8;
    public const int playerUnitWeaponMinRange = 9;
    public const int particleObstruction = 10;
    public const int worldSurface = 11;
    public const int UI = 12;
    public const int backgroundUI = 13;
    public const int modalUICameraLayer = 14;
    public const int alwaysDraw = 15;
    public const int selector = 16;
    public const int playerTowerUnitCollisionOnly = 17;
    public const int towerRangeVisualisationOccluder = 18;
}
