namespace Redoubt;

/// <summary>Handlers that hear of a value only when it differs from the last one; it begins as false.</summary>
public sealed class BoolChangeEvent
{
    public Action<bool>? Action { get; set; }

    public bool ValueOnLastCall { get; private set; }

    public void notify(bool value)
    {
        if (value == ValueOnLastCall) return;
        Action.callEach(value);
        ValueOnLastCall = value;
    }
}
