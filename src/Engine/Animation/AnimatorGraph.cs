namespace Redoubt.Engine;

/// <summary>States, their transitions and the parameters that steer them; defined once, shared by animators.</summary>
public sealed class AnimatorGraph(string name)
{
    private readonly List<AnimatorParameter> parameters = [];
    private readonly List<AnimatorState> states = [];

    public string Name { get; } = name;

    public IReadOnlyList<AnimatorParameter> Parameters => parameters;

    public IReadOnlyList<AnimatorState> States => states;

    /// <summary>Where animators begin: the first state unless set otherwise.</summary>
    public AnimatorState? DefaultState { get; set; }

    /// <summary>Its transitions lead on from every state but their own target, and come before the state's own ones.</summary>
    public AnimatorState AnyState { get; } = new("Any state", null, null);

    public AnimatorGraph withFloat(string name, float value = 0) => add(name, AnimatorParameterKind.Float, value);

    public AnimatorGraph withBool(string name, bool value = false) => add(name, AnimatorParameterKind.Bool, value ? 1 : 0);

    public AnimatorGraph withTrigger(string name) => add(name, AnimatorParameterKind.Trigger, 0);

    public AnimatorState addState(string name, AnimationClip? clip = null, string? tag = null)
    {
        var state = new AnimatorState(name, clip, tag);
        states.Add(state);
        DefaultState ??= state;
        return state;
    }

    public AnimatorState? findState(string name) => states.Find(state => state.Name == name);

    public override string ToString() => Name;

    internal int indexOf(int parameter)
    {
        for (var i = 0; i < parameters.Count; i++)
            if (parameters[i].Id == parameter) return i;
        return -1;
    }

    private AnimatorGraph add(string name, AnimatorParameterKind kind, float value)
    {
        var parameter = new AnimatorParameter(name, kind, value);
        if (indexOf(parameter.Id) >= 0) throw new ArgumentException($"{Name} has two parameters named {name}.");
        parameters.Add(parameter);
        return this;
    }
}
