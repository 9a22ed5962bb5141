namespace Redoubt;

/// <summary>
/// Tells an attack when to test whether something has come between the tower and its target. Nothing has to be
/// tested while the tower can hit all in its range.
/// </summary>
public sealed class ObstructionWatch
{
    private const float Period = 0.5f;

    private readonly OffensiveUnit unit;
    private readonly Action startAction;
    private readonly Action stopAction;
    private bool isOn;
    private float nextCheckTime;

    public ObstructionWatch(OffensiveUnit unit)
    {
        this.unit = unit;
        startAction = start;
        stopAction = stop;
    }

    public bool IsCheckDue => isOn && TimeManager.TimeSinceLevelLoaded > nextCheckTime;

    public void begin()
    {
        if (unit.canHitAllInRange(unit.CurrentPrimaryWeapon!)) stop();
        else start();
        unit.OnFirstObstructionEnterMaxAttackRangeCallback.add(startAction);
        unit.OnLastObstructionExitsMaxAttackRangeCallback.add(stopAction);
    }

    public void end()
    {
        stop();
        unit.OnFirstObstructionEnterMaxAttackRangeCallback.remove(startAction);
        unit.OnLastObstructionExitsMaxAttackRangeCallback.remove(stopAction);
    }

    public void postpone() => nextCheckTime = TimeManager.TimeSinceLevelLoaded + Period;

    private void start()
    {
        isOn = true;
        postpone();
    }

    private void stop() => isOn = false;
}
