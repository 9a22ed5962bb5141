using Redoubt.Engine;

namespace Redoubt;

/// <summary>The clock that all rules read. One value holds for a whole frame.</summary>
public sealed class TimeManager : SingletonManager
{
    /// <summary>Scaled seconds of this frame; 0 while paused.</summary>
    public static float DeltaTime => Time.DeltaTime;

    /// <summary>Scaled seconds that one physics step simulates.</summary>
    public static float FixedDeltaTime => Time.PhysicsDeltaTime;

    public static int FrameCount => Time.FrameCount;

    /// <summary>Scaled seconds; stands still while paused.</summary>
    public static float TimeSinceLevelLoaded => Time.SinceLevelStart;

    /// <summary>0 pauses the scaled time, above 1 it runs fast.</summary>
    public float TimeScale
    {
        get => Time.TimeScale;
        set => Time.TimeScale = value;
    }

    /// <summary>The level clock begins at 0.</summary>
    public static void onLevelCreated() => Time.startLevel();
}
