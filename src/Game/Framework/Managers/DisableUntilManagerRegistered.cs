/*
 * Looks for the manager once, at creation: if it is missing, the object subscribes and then goes
 * inactive until the callback wakes it. Destruction drops the subscription, also when none was
 * made.
 */
namespace Redoubt;

/// <summary>Keeps its object inactive until a manager of the class has registered.</summary>
public class DisableUntilManagerRegistered<T> : CompRefEnhancedBehaviour where T : SingletonManager
{
    protected override void onCreated()
    {
        base.onCreated();
        if (GlobalManagerRegistry.isManagerRegistered<T>()) return;
        GlobalManagerRegistry.registerOnManagerRegisteredCallback<T>(onManagerRegistered);
        SceneObject.Active = false;
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        GlobalManagerRegistry.deregisterOnManagerRegisteredCallback<T>(onManagerRegistered);
    }

    private void onManagerRegistered() => SceneObject.Active = true;
}
