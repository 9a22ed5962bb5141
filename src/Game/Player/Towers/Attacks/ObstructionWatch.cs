namespace Redoubt;

/// <summary>
/// Tells an attack when to test whether something has come between the tower and its target. Without moving obstacles in
/// range there is nothing to test, except for weapons that shoot over them: these have reasons of their own.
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
        if (unit.IsObstructionInRange || unit.CurrentPrimaryWeapon is { IsLineOfSightRequiredToHitTarget: false }) start();
        else stop();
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
