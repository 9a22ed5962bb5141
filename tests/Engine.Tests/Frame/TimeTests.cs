/*
 * Checks how many physics steps fit into a frame and how TimeScale changes what they simulate, by
 * counting the onPhysicsStep calls of one component.
 */
namespace Redoubt.Engine.Tests;

public sealed class TimeTests : EngineTest
{
    private sealed class StepCounter : Component
    {
        public int Count;
        public Action? InStep;

        protected internal override void onPhysicsStep()
        {
            Count++;
            InStep?.Invoke();
        }
    }

    private readonly StepCounter steps;

    public TimeTests()
    {
        steps = new SceneObject("steps").add<StepCounter>();
        // One frame passes first and its steps are dropped, so each test counts from zero.
        runFrames();
        steps.Count = 0;
    }

    /// <summary>
    /// TimeScale stretches the step and leaves the number of steps alone, except that 0 stops them.
    /// A frame of 60 s counts as 0.25 s, which holds 12 whole steps of 0.02.
    /// </summary>
    [Theory]
    [InlineData(1, 0.02f, 0.02f, 1, 0.02f)]
    [InlineData(4, 0.02f, 0.02f, 1, 0.08f)]
    [InlineData(4, 0.005f, 0.02f, 4, 0.08f)]
    [InlineData(0, 0.02f, 0.02f, 0, 0)]
    [InlineData(1, 0.02f, 60, 12, 0.25f)]
    public void stepsAreMeasuredInRealTimeAndSimulateScaledTime(float scale, float step, float frame, int count, float simulated)
    {
        (Time.TimeScale, Time.PhysicsStep) = (scale, step);
        runFrames(1, frame);
        Assert.Equal((count, simulated), (steps.Count, Time.DeltaTime));
        Assert.Equal(step * scale, Time.PhysicsDeltaTime);
    }

    [Fact]
    public void aPauseBegunInAStepHoldsTheStepsBehindIt()
    {
        // A frame of 0.2 s has room for several steps, but the first sets the scale to 0.
        steps.InStep = () => Time.TimeScale = 0;
        runFrames(3, 0.2f);
        Assert.Equal(1, steps.Count);
    }
}
