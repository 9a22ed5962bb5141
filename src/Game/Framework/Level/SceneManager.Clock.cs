using Redoubt.Engine;

namespace Redoubt;

/// <summary>The battle's clock: its speed, and who holds it.</summary>
public sealed partial class SceneManager
{
    private PauseOwner pauseOwners;
    private float speed = 1;
    private float defaultFixedDeltaTime;

    public bool IsPaused => pauseOwners != 0;

    /// <summary>Music goes on. Who has begun to leave is not held back, for example by the debrief that was to come.</summary>
    public void pause(PauseOwner owner = PauseOwner.Game)
    {
        if (IsLeaving) return;
        var wasPaused = IsPaused;
        pauseOwners |= owner;
        if (wasPaused) return;
        applySpeed();
        AudioManager.IfPresent?.pauseSfx();
        AudioManager.IfPresent?.pauseVoice();
    }

    /// <summary>The battle goes on, as fast as before, when nobody else holds it.</summary>
    public void unPause(PauseOwner owner = PauseOwner.Game)
    {
        if (!IsPaused) return;
        pauseOwners &= ~owner;
        if (IsPaused) return;
        applySpeed();
        AudioManager.IfPresent?.unpauseSfx();
        AudioManager.IfPresent?.unpauseVoice();
    }

    /// <summary>Takes physics steps more often, so that each simulates as much time as ever. In a pause it waits for its end.</summary>
    public void fastForwardTime(float multiplier)
    {
        speed = multiplier;
        applySpeed();
    }

    private void applySpeed()
    {
        Time.TimeScale = IsStarted && !IsPaused ? speed : 0;
        Time.PhysicsStep = defaultFixedDeltaTime / speed;
    }
}
