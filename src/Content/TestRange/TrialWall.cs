/*
 * Keeps a wall standing on its base, with gaps after each loss. TrialWallBase runs an endless
 * routine: wait, load a wall, turn it, watch until it is lost and back in the cache, then recover.
 * The wall's own parts follow along: its animation manager rises when enabled and sinks when
 * dying, and its states use AnimatedDyingState for the death.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows a wall that rises out of its base, and sinks back when it dies.</summary>
internal sealed class TrialWallAnimationManager : UnitSingleSpriteAnimationManager
{
    public RotationSpriteAnimations RisingAnimations { get; set; } = null!;

    /// <summary>Tagged as dying.</summary>
    public RotationSpriteAnimations SinkingAnimations { get; set; } = null!;

    public override bool IsDying
    {
        get => base.IsDying;
        set
        {
            // Played before the base learns of the death, so the sinking animation is already on
            // when it does.
            if (value) playRotationAnimations(SinkingAnimations);
            base.IsDying = value;
        }
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        // Done at each enabling, so a wall that is used again rises anew.
        playRotationAnimations(RisingAnimations);
    }
}

internal sealed class TrialWallStates : UnitPrimaryStateManager<IFortificationPlatformWallState>
{
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(DyingState) ? typeof(AnimatedDyingState) : requested;
}

/// <summary>Lays what blocks along the wall.</summary>
internal sealed class TrialWallShape : CompRefEnhancedBehaviour
{
    public Transform Turning { get; set; } = null!;

    /// <summary>
    /// The angle is in degrees. The turn about the upright axis is applied first and the base
    /// rotation after it; the other order would turn the wall about a different axis.
    /// </summary>
    public void turn(float angle) => Turning.Rotation =
        SceneManager.BaseRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180);
}

/// <summary>Raises its wall, and a new one some time after that is lost.</summary>
internal sealed class TrialWallBase : CompRefEnhancedBehaviour
{
    public Template Wall { get; set; } = null!;

    public float Angle { get; set; }

    public int SecondsToRecover { get; set; } = 22;

    public SpriteRenderer Picture { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(work());
    }

    private IEnumerator<Wait?> work()
    {
        while (true)
        {
            // Also passed in each later round: with 22, this wait is 2 to 21 seconds and comes on
            // top of the recovery, so a new wall rises 24 to 43 seconds after the old one is
            // cached.
            yield return Yielders.getWaitScaled(GameRandom.range(2, SecondsToRecover));
            var wall = ResourceManager.loadInstance(Wall, Position);
            var unit = wall.getComponent<Unit>()!;
            unit.CurrentAngleAroundYAxis = Angle;
            wall.getComponent<TrialWallShape>()!.turn(Angle);
            Picture.Sprite = Art.Wall.Base.at(Angle, 0);
            TrialEffects.playOnce(ResourceManager, BattleEffects.WallDust, Position);
            wall.getComponent<SfxAudioSourceController>()!.playClipOnce(Sounds.WallRising[0]);
            while (unit.AttackableTarget!.CanBeAttacked) yield return null;
            TrialEffects.playOnce(ResourceManager, BattleEffects.WallDust, Position - Vector3.UnitZ);
            while (!unit.IsInCacheOrIsBeingPreparedForCached) yield return null;
            // Counted only when the unit is on its way to the cache, which comes after it stops
            // being attackable.
            GlobalManagerRegistry.getManager<BattleScore>()!.WallsLost++;
            yield return Yielders.getWaitScaled(SecondsToRecover);
            Picture.Sprite = Art.Wall.BaseCharged.at(Angle, 0);
        }
    }
}
