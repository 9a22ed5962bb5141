namespace Redoubt;

/// <summary>A component whose marked fields fill themselves with its neighbours.</summary>
public abstract class InjectableEnhancedBehaviour : EnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        foreach (var field in InjectedField.of(GetType())) field.fill(this);
    }
}
