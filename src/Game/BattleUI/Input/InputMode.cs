namespace Redoubt;

/// <summary>What a tap on the battlefield does.</summary>
public enum InputMode
{
    /// <summary>Selects units, or closes menus.</summary>
    Standard,
    PickPositionOnPath,
    SelectPlayerUnitForSpecialAbility,
    PickEnemyOrPositionOnPath,
}
