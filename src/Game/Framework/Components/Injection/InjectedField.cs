using System.Reflection;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Finds the value of one marked field and stores it, also when it is none.</summary>
internal abstract class InjectedField
{
    public abstract void fill(InjectableEnhancedBehaviour owner);
}

internal abstract class InjectedField<T>(FieldInfo field, InjectAttribute mark) : InjectedField where T : class
{
    public override void fill(InjectableEnhancedBehaviour owner)
    {
        var value = find(owner);
        field.SetValue(owner, value);
        if (value is null && mark.Required)
            owner.logError($"{owner.GetType().FullName}: Component [{typeof(T).Name}] not found on [{owner.Name}]", true);
    }

    protected abstract T? find(InjectableEnhancedBehaviour owner);
}

internal sealed class InjectedComponent<T>(FieldInfo field, InjectComponentAttribute mark)
    : InjectedField<T>(field, mark) where T : class
{
    protected override T? find(InjectableEnhancedBehaviour owner)
    {
        var start = mark.SearchDownFromFirstParent && owner.SceneObject.Parent is { } parent ? parent : owner.SceneObject;
        return start.getComponent<T>() ?? start.getComponentInChildren<T>(includeInactive: false);
    }
}

internal sealed class InjectedManager<T>(FieldInfo field, InjectManagerAttribute mark)
    : InjectedField<T>(field, mark) where T : SingletonManager
{
    private readonly bool isRequired = mark.Required;

    protected override T? find(InjectableEnhancedBehaviour owner)
    {
        if (GlobalManagerRegistry.getManager<T>() is { } registered) return registered;
        var present = Scenes.findFirst<T>(includeInactive: false);
        if (present is not null) present.forceRegister();
        else if (isRequired) Log.error($"Could not find manager of type [{typeof(T).FullName}]");
        return present;
    }
}
