/*
 * Turns a waiting tower from side to side while its weapons are free, on top of the target search
 * it inherits from WatchingState. Each turn goes through a random angle that leftToTurn counts
 * down; at 0 a pause runs until nextScanTime.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Looks around while no enemy is near.</summary>
internal sealed class TrialWatchingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
    : WatchingState(unitSceneObject, unitStateManager)
{
    private const float ScanSpeed = 45;
    private const float WidestScan = 55;

    private float nextScanTime;
    private float leftToTurn;

    public override void onStateEnter()
    {
        (leftToTurn, nextScanTime) = (0, TimeManager.TimeSinceLevelLoaded + GameRandom.range(1.2f, 3));
        base.onStateEnter();
    }

    public override bool managedUpdate()
    {
        if (Tower.IsWeaponsFree) scan();
        return base.managedUpdate();
    }

    /// <summary>Looks slowly to some side, waits a little, then to another.</summary>
    private void scan()
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        if (leftToTurn == 0)
        {
            if (now < nextScanTime) return;
            leftToTurn = GameRandom.range(15, WidestScan) * (GameRandom.value() < 0.5f ? -1 : 1);
        }

        // The step is cut to what is left, so leftToTurn ends at exactly 0, as both tests for 0
        // require. At 0.02 seconds a frame it turns 0.9 degrees until less remains.
        var step = MathF.CopySign(MathF.Min(MathF.Abs(leftToTurn), ScanSpeed * TimeManager.DeltaTime), leftToTurn);
        Tower.CurrentAngleAroundYAxis += step;
        leftToTurn -= step;
        if (leftToTurn == 0) nextScanTime = now + GameRandom.range(0.8f, 2.5f);
    }
}
