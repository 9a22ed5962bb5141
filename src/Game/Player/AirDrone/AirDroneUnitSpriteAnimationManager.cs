namespace Redoubt;

/// <summary>The drone hangs level in its circle, and dips its nose on its way elsewhere.</summary>
public sealed class AirDroneUnitSpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    public RotationSpriteAnimations CircleAnimations { get; set; } = null!;

    public RotationSpriteAnimations MoveAnimations { get; set; } = null!;

    public void onStartCirclingTower() => playRotationAnimations(CircleAnimations);

    public void onStopCirclingTower() => playRotationAnimations(MoveAnimations);

    protected override void onEnabled()
    {
        base.onEnabled();
        playRotationAnimations(MoveAnimations);
    }
}
