/*
 * Holds a tower's fire until it has unfolded: creation forbids firing, and the first activation
 * starts a routine that waits briefly and plays the unpacking animation, whose end callback allows
 * it.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Unfolds, watches for enemies, turns to the best one and fires.</summary>
internal sealed class TrialTower : WatchingTower
{
    public bool AimsAtFlyers
    {
        set => attackableSecondaryLayerMask =
            value ? SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit : SecondaryLayer.EnemyGroundUnit;
    }

    public Audio? UnpackingAudio { get; set; }

    protected override void onCreated()
    {
        base.onCreated();
        IsWeaponsFree = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(unpack());
    }

    private IEnumerator<Wait?> unpack()
    {
        // Whole tenths of a second, from 0.1 up, so only a few different lengths of wait occur.
        yield return Yielders.getWaitScaled(GameRandom.range(1, 12) / 10f);
        var body = (TowerSpriteAnimationManager)UnitAnimationManager!;
        UnpackingAudio?.playRandom(SceneObject);
        body.playUnpackingAnimation(_ =>
        {
            body.playRotationAnimation();
            IsWeaponsFree = true;
        });
    }
}
