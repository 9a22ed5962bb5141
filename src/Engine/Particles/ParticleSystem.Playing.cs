namespace Redoubt.Engine;

public sealed partial class ParticleSystem
{
    private static readonly HookList systems = new(static component => ((ParticleSystem)component).run(),
        static component => ((ParticleSystem)component).index, static (component, index) => ((ParticleSystem)component).index = index);

    private static uint lastSeed;

    private int index = -1;
    private ParticleRandom random = new(1);
    private int startFrame;
    private float delay;
    private bool isFirstUpdate;

    /// <summary>Played and neither stopped nor at the end of its last run.</summary>
    public bool IsEmitting { get; private set; }

    public int ParticleCount => store.Count;

    /// <summary>Seconds since the start of the present run.</summary>
    public float PlayTime { get; private set; }

    /// <summary>Whether particles live or will still be emitted.</summary>
    public bool isAlive(bool withChildren = true)
    {
        // One that is switched off may have been told to play, but does nothing.
        if (IsActiveAndEnabled && (IsEmitting || store.Count > 0)) return true;
        if (!withChildren) return false;
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (isAlive(children[i])) return true;
        return false;
    }

    /// <summary>Begins a new run; a looping system that plays already goes on. Living particles stay.</summary>
    public void play(bool withChildren = true)
    {
        if (withChildren) forEachBelow(static system => system.play(false));
        if (IsEmitting && Loops) return;
        reseed();
        delay = StartDelay.evaluate(0, random.value());
        PlayTime = 0;
        owed = 0;
        isFirstUpdate = true;
        startFrame = Time.FrameCount;
        IsEmitting = true;
    }

    /// <summary>Ends the emission. Living particles finish their life.</summary>
    public void stop(bool withChildren = true)
    {
        IsEmitting = false;
        if (withChildren) forEachBelow(static system => system.stop(false));
    }

    /// <summary>Removes all living particles; the emission goes on.</summary>
    public void clear(bool withChildren = true)
    {
        store.clear();
        if (withChildren) forEachBelow(static system => system.clear(false));
    }

    internal static void runAll() => systems.run();

    internal static void reset()
    {
        systems.clear();
        ParticleForceField.reset();
        WorldGravity = DefaultGravity;
        lastSeed = 0;
    }

    protected internal override void onEnabled()
    {
        systems.add(this);
        if (PlaysWhenActivated) play(false);
    }

    protected internal override void onDisabled()
    {
        systems.remove(this);
        stop(false);
        clear(false);
    }

    private static bool isAlive(SceneObject sceneObject)
    {
        if (sceneObject.getComponent<ParticleSystem>() is { } system && system.isAlive(false)) return true;
        var children = sceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (isAlive(children[i])) return true;
        return false;
    }

    private static void forEachBelow(SceneObject sceneObject, Action<ParticleSystem> action)
    {
        var children = sceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].getComponent<ParticleSystem>() is { } system) action(system);
            forEachBelow(children[i], action);
        }
    }

    private void forEachBelow(Action<ParticleSystem> action) => forEachBelow(SceneObject, action);

    private void reseed() => random = new(Seed != 0 ? Seed : ++lastSeed);

    private void run()
    {
        // What a frame has started is first seen at its very beginning.
        var seconds = startFrame == Time.FrameCount ? 0 : Time.DeltaTime;
        if (IsEmitting && delay > 0)
        {
            delay -= seconds;
            var waited = delay > 0 ? seconds : seconds + delay;
            if (store.Count > 0) update(waited, emits: false);
            if (delay > 0) return;
            seconds -= waited;
        }

        if (IsEmitting || store.Count > 0) update(seconds, IsEmitting);
    }
}
