namespace Redoubt;

/// <summary>Handlers that hear of a value only when it differs from the last one; it begins as false.</summary>
public sealed class BoolChangeEvent
{
    private bool valueOnLastCall;

    public Callback<bool> OnChangeCallback { get; } = new();

    public void notify(bool value)
    {
        if (value == valueOnLastCall) return;
        OnChangeCallback.invoke(value);
        valueOnLastCall = value;
    }
}
