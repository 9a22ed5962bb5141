using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// One of a kind: found from anywhere by its exact class through <see cref="GlobalManagerRegistry"/>.
/// On an object with <see cref="DoNotDestroy"/> it outlives the scenes, and later copies of it destroy themselves.
/// </summary>
public abstract class SingletonManager : InjectableEnhancedBehaviour
{
    private bool registered;

    /// <summary>Registers now, for those who need the manager before its creation hook has run.</summary>
    public void forceRegister()
    {
        if (registered) return;
        registered = true;
        if (!GlobalManagerRegistry.isManagerRegistered(GetType()))
            GlobalManagerRegistry.registerManager(this);
        else if (getComponent<DoNotDestroy>() is null)
            Log.error(formatLogMessage(
                $"Trying to register second instance of singleton manager of type [{GetType().FullName}] ignoring request"));
        else
            logError($"An instance of type [{GetType().FullName}] already exists on a permanent object, so this one is not registered");
    }

    protected override void onCreated()
    {
        if (!registered && getComponent<DoNotDestroy>() is not null && GlobalManagerRegistry.isManagerRegistered(GetType()))
        {
            SceneObject.destroyImmediately();
            return;
        }

        // Before the own fields are filled, so that managers can find each other.
        forceRegister();
        base.onCreated();
        if (GlobalManagerRegistry.isRegistered(this)) onRegistered();
    }

    /// <summary>
    /// For what a manager loads or subscribes to at its creation. Behind the base call of the creation hook even a copy that
    /// has just destroyed itself would do it.
    /// </summary>
    protected virtual void onRegistered() { }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        GlobalManagerRegistry.deregisterManager(this);
    }
}
