namespace Redoubt;

/// <summary>Its barrels spin up before the first shot and run down after the last one, as its weapon tells.</summary>
public sealed class GatlingGunSpriteAnimationManager : TowerSpriteAnimationManager
{
    public void playBarrelSpinningAnimations() => playRotationAnimations(AttackingAnimations, TowerAnimationAttackingPlaybackSpeed);

    public void stopBarrelSpinningAnimations() => playRotationAnimation();

    protected override void showDamage(bool isInflictingDamage) { }
}
