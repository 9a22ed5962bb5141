using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What a tower can do once in a while, when the player asks for it.</summary>
public sealed record SpecialAttack
{
    /// <summary>One of the special attacks among the <see cref="UnitMenus"/>.</summary>
    public required Template MenuEntry { get; init; }

    /// <summary>Seconds, for one that goes on for a time.</summary>
    public Optional<float> Length { get; init; }

    /// <summary>With the first weapon or with the second one.</summary>
    public SpecialAttackWeaponType Weapon { get; init; } = SpecialAttackWeaponType.Secondary;

    /// <summary>How much further than usual the weapon reaches.</summary>
    public float RangeBoost { get; init; } = 1;

    /// <summary>Seconds for which the tower rests afterwards. The longer they are, the more the attack has to do to be worth them.</summary>
    public float Rest { get; init; } = 8;

    public Optional<Colour> Tint { get; init; }

    internal TowerSpecialAbility create() => new()
    {
        TimedAbilityLength = Length,
        WeaponTypeToUse = Weapon,
        WeaponRangeBoostMultiplier = RangeBoost,
        SpecialAbilityCoolDownPeriod = Rest,
        TintColour = Tint,
        AreaMarkerTemplate = BarrageDisplay.Template,
        SpecialAbilityLightBarColours = LightBars.Colours,
    };
}
