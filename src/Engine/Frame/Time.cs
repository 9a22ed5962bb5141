namespace Redoubt.Engine;

/// <summary>The clocks of the game. "Scaled" time follows <see cref="TimeScale"/> and stands still in a pause.</summary>
public static class Time
{
    public const float LongestFrame = 0.25f;
    public const float DefaultPhysicsStep = 0.02f;

    private static float timeScale = 1;
    private static float physicsStep = DefaultPhysicsStep;
    private static double levelStart;

    public static int FrameCount { get; private set; }

    /// <summary>Scaled seconds of this frame.</summary>
    public static float DeltaTime { get; private set; }

    /// <summary>Real seconds of this frame, at most <see cref="LongestFrame"/>.</summary>
    public static float RealDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the level was loaded.</summary>
    public static float SinceLevelStart => (float)(Scaled - levelStart);

    /// <summary>Scaled seconds since the start of the program.</summary>
    public static double Scaled { get; private set; }

    /// <summary>Real seconds since the start of the program.</summary>
    public static double Real { get; private set; }

    public static float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 8);
    }

    /// <summary>Real seconds between two physics steps.</summary>
    public static float PhysicsStep
    {
        get => physicsStep;
        set => physicsStep = Math.Max(value, 0.001f);
    }

    /// <summary>Scaled seconds that one physics step simulates.</summary>
    public static float PhysicsDeltaTime => physicsStep * timeScale;

    /// <summary>The physics step that runs now, or else the next one.</summary>
    public static int PhysicsStepNumber => RoutineScheduler.Step;

    /// <summary>
    /// The step after which a wait begun now for <see cref="Wait.PhysicsStep"/> ends: <see cref="PhysicsStepNumber"/>,
    /// or the one behind it from within a trigger call.
    /// </summary>
    public static int AwaitedPhysicsStep => RoutineScheduler.EarliestStep;

    internal static void startFrame(float realSeconds)
    {
        FrameCount++;
        Real += realSeconds;
        RealDeltaTime = Math.Clamp(realSeconds, 0, LongestFrame);
        DeltaTime = RealDeltaTime * timeScale;
        Scaled += DeltaTime;
    }

    /// <summary>The level clock begins at 0; loading a single scene does this by itself.</summary>
    public static void startLevel() => levelStart = Scaled;

    internal static void reset()
    {
        FrameCount = 0;
        DeltaTime = RealDeltaTime = 0;
        Scaled = Real = levelStart = 0;
        timeScale = 1;
        physicsStep = DefaultPhysicsStep;
    }
}
