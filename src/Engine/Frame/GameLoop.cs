namespace Redoubt.Engine;

/// <summary>One frame, from top to bottom, in the order that the game's rules rely on.</summary>
public static class GameLoop
{
    private static double unsteppedTime;

    /// <summary>
    /// Runs one frame that lasts the given real seconds. A headless run calls the same, as fast as it can.
    /// </summary>
    public static void runFrame(float realSeconds)
    {
        Time.startFrame(realSeconds);
        DebugLines.startFrame();
        Canvas.followCameras();
        Input.runFrame();
        Navigation.update();

        runPhysicsSteps();

        Lifecycle.runFirstActivations();
        Lifecycle.runFrameHooks();

        RoutineScheduler.runFrameWaits();
        Tweens.update();
        Animator.runAll();
        ParticleSystem.runAll();

        Lifecycle.runFirstActivations();
        Lifecycle.runAfterFrameHooks();
        Layouts.run();
        AudioSystem.update(Time.RealDeltaTime);

        RoutineScheduler.runFrameEndWaits();
        Graphics.draw();
        Lifecycle.runDeferredDestruction();
        Scenes.runRequests();
    }

    /// <summary>Ends the game: everything is destroyed, with its hooks.</summary>
    public static void shutDown() => Scenes.destroyEverything();

    /// <summary>Back to a fresh start, for tests: every static state of the engine is reset here.</summary>
    public static void reset()
    {
        Scenes.reset();
        Lifecycle.reset();
        RoutineScheduler.reset();
        Physics.reset();
        Tweens.reset();
        Animator.reset();
        Navigation.reset();
        ParticleSystem.reset();
        Time.reset();
        Input.reset();
        AudioSystem.reset();
        Log.reset();
        GameRandom.seed(0);
        Graphics.reset();
        Device.reset();
        unsteppedTime = 0;
        Resetting?.Invoke();
    }

    /// <summary>Static registries above the engine join its reset here.</summary>
    public static event Action? Resetting;

    private static void runPhysicsSteps()
    {
        if (Time.TimeScale == 0) return;
        unsteppedTime += Time.RealDeltaTime;
        // A frame counts as a quarter of a second at most, so catching up has an end.
        while (unsteppedTime >= Time.PhysicsStep && Time.TimeScale > 0)
        {
            unsteppedTime -= Time.PhysicsStep;
            Lifecycle.runPhysicsStepHooks();
            RoutineScheduler.holdNewStepWaits();
            Triggers.step();
            RoutineScheduler.runStepWaits();
        }
    }
}
