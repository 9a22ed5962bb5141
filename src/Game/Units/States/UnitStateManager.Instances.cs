using Redoubt.Engine;

namespace Redoubt;

public abstract partial class UnitStateManager
{
    private static readonly Dictionary<Type, Type> families = [];

    private ComponentAggregator? references;

    internal ComponentAggregator References =>
        references ??= getComponent<ComponentAggregator>() ?? SceneObject.add<ComponentAggregator>();

    /// <summary>
    /// States of one family do the same sort of thing, such as moving: the family is the class directly below
    /// <see cref="State"/>.
    /// </summary>
    public static Type getFamily(Type stateType)
    {
        if (!families.TryGetValue(stateType, out var family))
            families[stateType] = family = GlobalUtils.getFirstDerivedClassOf(typeof(State), stateType) ?? stateType;
        return family;
    }

    public static bool isStateDerivedFromSameBaseStateAs<T>(State? state) where T : State =>
        state is not null && getFamily(state.GetType()) == getFamily(typeof(T));

    public bool isCurrentStateDerivedFromSameBaseStateAs<T>() where T : State => isStateDerivedFromSameBaseStateAs<T>(CurrentState);

    public bool isCurrentStateSameTypeAs<T>() where T : State => CurrentState?.GetType() == typeof(T);

    /// <summary>
    /// Parks a ready-made state. Requests for <paramref name="baseType"/>, the state's own class unless given, get it.
    /// </summary>
    public void preCache(State instance, Type? baseType = null)
    {
        baseType ??= instance.GetType();
        cachedRequestedDerivedToBaseTypeMapping(instance.GetType(), baseType);
        addToCache(baseType, instance);
    }

    /// <summary>Makes states in advance, unless the unit has had such states already.</summary>
    public void preCache<T>(int count) where T : State
    {
        if (getPreviouslyRequestedLinkedStateType(typeof(T)) is not null) return;
        for (var i = 0; i < count; i++) addToCache(createInstance(typeof(T)));
    }

    /// <summary>Whether the unit's kind has a version of the state.</summary>
    public bool hasState<T>() where T : State =>
        !(getPreviouslyRequestedDerivedType(typeof(T)) ?? getDerivedStateType(typeof(T))).IsAbstract;

    /// <summary>Unit kinds make the states here that their units always need.</summary>
    protected virtual void preCacheStates() { }

    protected override State createInstance(Type requested)
    {
        if (getPreviouslyRequestedDerivedType(requested) is not { } concrete)
        {
            concrete = getDerivedStateType(requested);
            if (concrete.IsAbstract)
                throw new InvalidOperationException($"State type [{requested}] is not registered for this character");
            cachedRequestedDerivedToBaseTypeMapping(concrete, requested);
        }

        return (State)Activator.CreateInstance(concrete, SceneObject, this)!;
    }

    /// <summary>The first version of the state that is marked for the kind, else the state itself.</summary>
    private protected static Type getVersionFor<TKind>(Type requested) where TKind : IState
    {
        var versions = GlobalUtils.findAllDerivedTypesThatImplementInterface(requested, typeof(TKind), typeof(IState));
        return versions.Count > 0 ? versions[0] : requested;
    }
}
