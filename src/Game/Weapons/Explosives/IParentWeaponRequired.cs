namespace Redoubt;

/// <summary>A part of an effect that does damage of its own, for the weapon that caused the effect.</summary>
public interface IParentWeaponRequired
{
    Weapon? ParentWeapon { set; }
}
