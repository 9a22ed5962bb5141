using Redoubt.Engine;

namespace Redoubt;

/// <summary>The layers of scene objects, for physics and for what a camera draws.</summary>
public static class GlobalLayers
{
    /// <summary>Objects that nobody put on a layer.</summary>
    public const int Default = 0;

    /// <summary>Where an object is taken out of play: all triggers report that it has left.</summary>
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

    /// <summary>For triggers that notice the player's towers and nothing else.</summary>
    public const int playerTowerUnitCollisionOnly = 17;

    /// <summary>Blocks the view on the range display only, whose own trigger notices obstructions.</summary>
    public const int towerRangeVisualisationOccluder = 18;

    /// <summary>The border of the air, and who is gone when he has crossed it.</summary>
    public const int airSpace = 19;

    private static readonly (int Layer, int Partners)[] meetings =
    [
        (Default, Layers.mask(Default, renderEffectVolume)),
        (enemyUnit, Layers.mask(playerTowerUnit, damageVolume, renderEffectVolume)),
        (playerTowerUnit, Layers.mask(damageVolume, renderEffectVolume)),
        (enemyUnitWeaponRange, Layers.mask(playerTowerUnit)),
        (playerUnitWeaponMaxRange, Layers.mask(enemyUnit, obstruction)),
        (playerUnitWeaponMinRange, Layers.mask(enemyUnit)),
        (playerTowerUnitCollisionOnly, Layers.mask(playerTowerUnit)),
        (towerRangeVisualisationOccluder, Layers.mask(obstruction)),
        (airSpace, Layers.mask(airSpace)),
    ];

    /// <summary>Says whose triggers notice whom. For the program's start.</summary>
    public static void define()
    {
        for (var layer = 0; layer < Layers.Count; layer++) Layers.setPartners(layer, 0);
        foreach (var (layer, partners) in meetings)
            for (var other = 0; other < Layers.Count; other++)
                if (Layers.contains(partners, other)) Layers.setCollide(layer, other, true);
    }
}
