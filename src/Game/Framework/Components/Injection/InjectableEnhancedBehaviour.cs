namespace Redoubt;

/// <summary>A component whose marked reference fields fill themselves.</summary>
public abstract class InjectableEnhancedBehaviour : EnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        foreach (var field in InjectedFields.of(GetType()).Components) field.fill(this);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        foreach (var field in InjectedFields.of(GetType()).Managers) field.fill(this);
    }
}
