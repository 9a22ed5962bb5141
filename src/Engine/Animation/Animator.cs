namespace Redoubt.Engine;

/// <summary>
/// Walks through the states of its graph. Each frame, after routines and tweens, it moves on in the state's clip, shows its
/// values, makes its calls, then takes transitions: exit hooks of the old state, then enter hooks of the new one.
/// </summary>
public sealed class Animator : Component
{
    // A ring of open transitions must not hang the game.
    private const int MostTransitionsAtOnce = 8;

    private static readonly HookList running = new(static component => ((Animator)component).advance(),
        static component => ((Animator)component).placeAmongRunning,
        static (component, place) => ((Animator)component).placeAmongRunning = place);

    private readonly Dictionary<AnimationClip, BoundTrack[]> bindings = [];
    private float[] values = [];
    private AnimatorGraph? graph;
    private AnimationClip? clip;
    private BoundTrack[] tracks = [];
    private double time;
    private bool isStarted;

    // Counts the changes of state, so that a hook that causes another one is noticed.
    private int run;
    private bool isBound;
    private bool isExiting;
    private bool isEnterDue;
    private int placeAmongRunning = -1;

    public AnimatorGraph? Graph
    {
        get => graph;
        set
        {
            if (graph == value) return;
            rebind();
            bindings.Clear();
            isBound = false;
            graph = value;
            rebind();
        }
    }

    public AnimatorState? State { get; private set; }

    /// <summary>Goes on in a pause and heeds no time scale, as interfaces want it.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>Which side sprite sheets show: degrees from base forward toward base right.</summary>
    public float Angle { get; set; }

    public IReadOnlyList<AnimatorParameter> Parameters => graph?.Parameters ?? [];

    /// <summary>The same number for the same name in every run; never 0. Serves parameters and tags alike.</summary>
    public static int idOf(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name) hash = (hash ^ letter) * 16777619u;
        return hash == 0 ? 1 : (int)hash;
    }

    public float getFloat(string parameter) => valueOf(idOf(parameter));

    public void setFloat(int parameter, float value) => set(parameter, value);

    public void setFloat(string parameter, float value) => set(idOf(parameter), value);

    public void setBool(int parameter, bool value) => set(parameter, value ? 1 : 0);

    public void setBool(string parameter, bool value) => set(idOf(parameter), value ? 1 : 0);

    public void setTrigger(int parameter) => set(parameter, 1);

    public void setTrigger(string parameter) => set(idOf(parameter), 1);

    /// <summary>Takes back a trigger that started nothing yet. Other kinds of parameters are left alone.</summary>
    public void resetTrigger(int parameter)
    {
        var index = graph?.indexOf(parameter) ?? -1;
        if (index >= 0 && graph!.Parameters[index].Kind == AnimatorParameterKind.Trigger) values[index] = 0;
    }

    /// <summary>
    /// Back to the default state, the default parameters and the values from before any animation. No hook is told,
    /// neither now nor of the default state's start.
    /// </summary>
    public void rebind()
    {
        run++;
        isEnterDue = false;
        foreach (var bound in bindings.Values)
            foreach (var track in bound) track.restore();
        values = values.Length == Parameters.Count ? values : new float[Parameters.Count];
        for (var i = 0; i < values.Length; i++) values[i] = Parameters[i].Default;
        start(graph?.DefaultState);
    }

    /// <summary>Goes to a state at once, with hooks, whatever the transitions say.</summary>
    public void play(string state)
    {
        if (graph?.findState(state) is { } found) enter(found);
        else Log.error($"The animator has no state [{state}].", this);
    }

    internal float valueOf(int parameter)
    {
        var index = graph?.indexOf(parameter) ?? -1;
        return index < 0 ? 0 : values[index];
    }

    internal static void runAll() => running.run();

    internal static void reset() => running.clear();

    protected internal override void onEnabled() => running.add(this);

    protected internal override void onDisabled() => running.remove(this);

    private void advance()
    {
        if (!isBound) bind();
        if (isEnterDue) finishEntering();
        if (!IsActiveAndEnabled) return;
        var left = IsRealTime ? Time.RealDeltaTime : Time.DeltaTime;
        for (var i = 0; i < MostTransitionsAtOnce && State is { } state; i++)
        {
            var began = run;
            var clipEnds = move(left);
            if (run != began || !IsActiveAndEnabled) return;
            if (findOpen(state, clipEnds) is not { } transition) return;
            // What the clip didn't need of this frame belongs to the next state.
            var beyond = transition.WaitsForClip && clip is { Length: > 0 }
                ? (float)(clip.Loops ? time % clip.Length : time - clip.Length)
                : 0;
            left = Math.Clamp(beyond, 0, left);
            transition.useUpTriggers(this);
            enter(transition.Target);
            if (run != began + 1 || !IsActiveAndEnabled) return;
        }
    }

    private void set(int parameter, float value)
    {
        var index = graph?.indexOf(parameter) ?? -1;
        if (index >= 0) values[index] = value;
    }

    private AnimatorTransition? findOpen(AnimatorState state, bool clipEnds)
    {
        foreach (var transition in graph!.AnyState.Transitions)
            if (transition.Target != state && transition.isOpen(this)) return transition;
        foreach (var transition in state.Transitions)
            if ((clipEnds || !transition.WaitsForClip) && transition.isOpen(this)) return transition;
        return null;
    }

    /// <summary>Returns whether the clip, or a loop of it, is at its end.</summary>
    private bool move(float seconds)
    {
        var from = time;
        time = Math.Max(time + seconds, 0);
        if (clip is not { } playing) return true;
        var length = playing.Length;
        var loops = playing.Loops && length > 0;
        var shown = (float)(loops ? time % length : Math.Min(time, length));
        foreach (var track in tracks) track.show(shown);

        var began = run;
        if (playing.Calls.Count > 0)
        {
            var first = loops ? Math.Floor(from / length) : 0;
            var last = loops ? Math.Floor(time / length) : 0;
            for (var pass = first; pass <= last; pass++)
            {
                // A call at the very start belongs to the update in which the state is first seen.
                var after = pass == first && isStarted ? from - pass * length : -1;
                var until = pass == last ? time - pass * length : length;
                foreach (var (moment, call) in playing.Calls)
                {
                    if (moment <= after || moment > until) continue;
                    invoke(call);
                    if (run != began || !IsActiveAndEnabled) return false;
                }
            }
        }

        isStarted = true;
        return loops ? Math.Floor(time / length) > Math.Floor(from / length) : time >= length;
    }

    private void enter(AnimatorState target)
    {
        var began = ++run;
        if (State is { } old && !isExiting)
        {
            isExiting = true;
            foreach (var hook in old.Hooks) tell(hook, old, isEnter: false);
            isExiting = false;
            if (run != began) return;
        }

        start(target);
        isEnterDue = true;
        // The exit may have released the object: the new state is told about its start when the animator runs again,
        // unless it is rebound before.
        if (IsActiveAndEnabled) finishEntering();
    }

    private void finishEntering()
    {
        isEnterDue = false;
        var began = run;
        if (State is not { } state) return;
        foreach (var hook in state.Hooks)
        {
            tell(hook, state, isEnter: true);
            if (run != began) return;
        }
    }

    private void start(AnimatorState? state)
    {
        State = state;
        time = 0;
        isStarted = false;
        clip = state?.Clip;
        tracks = clip is null ? [] : bindings.GetValueOrDefault(clip, []);
    }

    /// <summary>All clips at once and before any of them plays, so that each track still sees the original value.</summary>
    private void bind()
    {
        isBound = true;
        foreach (var state in graph?.States ?? [])
        {
            if (state.Clip is not { } found || bindings.ContainsKey(found)) continue;
            var bound = new List<BoundTrack>();
            foreach (var track in found.Tracks)
                if (track.bind(this) is { } one) bound.Add(one);
            bindings[found] = [.. bound];
        }

        if (clip is not null) tracks = bindings.GetValueOrDefault(clip, []);
    }

    private void invoke(Action<Animator> call)
    {
        try
        {
            call(this);
        }
        catch (Exception exception)
        {
            Log.exception(exception, this);
        }
    }

    private void tell(AnimatorStateHook hook, AnimatorState state, bool isEnter)
    {
        try
        {
            if (isEnter) hook.onEnter(this, state);
            else hook.onExit(this, state);
        }
        catch (Exception exception)
        {
            Log.exception(exception, this);
        }
    }
}
