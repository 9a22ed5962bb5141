using Redoubt.Engine;

namespace Redoubt;

/// <summary>A manager looked up once; asked for before it has registered, it stays missing.</summary>
public sealed class ManagerRef<T> : ObjectRef<T> where T : SingletonManager
{
    public ManagerRef()
    {
        Component = GlobalManagerRegistry.getManager<T>();
        if (Component is null)
            Log.error($"Global manager of type [{typeof(T).FullName}] could not be found [{Scenes.Active.Name}]");
    }
}
