namespace Redoubt.Engine;

/// <summary>A component that goes on with the game's clock after the routines and tweens of a frame.</summary>
public abstract class AnimationPlayer : Component
{
    private static readonly HookList players = new(static component => ((AnimationPlayer)component).run(),
        static component => ((AnimationPlayer)component).index,
        static (component, index) => ((AnimationPlayer)component).index = index);

    private int index = -1;

    /// <summary>Goes on in a pause and heeds no time scale, as interfaces want it.</summary>
    public bool IsRealTime { get; set; }

    internal static void runAll() => players.run();

    internal static void reset() => players.clear();

    protected internal override void onEnabled() => players.add(this);

    protected internal override void onDisabled() => players.remove(this);

    protected abstract void advance(float seconds);

    private void run() => advance(IsRealTime ? Time.RealDeltaTime : Time.DeltaTime);
}
