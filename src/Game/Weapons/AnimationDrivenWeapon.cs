namespace Redoubt;

/// <summary>Its shots follow an animation.</summary>
public abstract class AnimationDrivenWeapon : Weapon
{
    public override float? RateOfFire => null;
}
