/*
 * Runs one endless routine per wall base: raise a wall, wait until it can't be attacked, wait
 * until it goes back to the cache, count the loss, recover, and start over. The plain picture
 * shows from the rise until recovery, the charged one until the next rise. The routine starts on
 * first activation and then reads Wall, Angle and Picture, so they must be set by that time.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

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
        yield return Yielders.getWaitScaled(GameRandom.range(1, 6));
        while (true)
        {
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
            GlobalManagerRegistry.getManager<BattleScore>()?.WallsLost += 1;
            yield return Yielders.getWaitScaled(SecondsToRecover);
            Picture.Sprite = Art.Wall.BaseCharged.at(Angle, 0);
            // With 22 seconds to recover, the next wall comes at least 24 and at most 44 seconds
            // after the loss is counted.
            yield return Yielders.getWaitScaled(GameRandom.range(2, SecondsToRecover));
        }
    }
}
