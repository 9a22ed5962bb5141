using Redoubt.Engine;

namespace Redoubt;

/// <summary>Holds what was found once; a thing destroyed since then is none, and is not looked for again.</summary>
public abstract class ObjectRef<T> where T : class
{
    public T? Component
    {
        get => field.exists() ? field : null;
        set;
    }
}
