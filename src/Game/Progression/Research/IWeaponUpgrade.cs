namespace Redoubt;

/// <summary>A piece of research that improves weapons.</summary>
public interface IWeaponUpgrade
{
    void apply(Weapon weapon);
}
