namespace Redoubt;

/// <summary>Does at its next click what others have asked for, once.</summary>
public sealed class ExecuteCallbacksOnClickButton : BaseButton
{
    public Callback OnClickCallback { get; } = new();

    protected override void onClick()
    {
        onValidButtonClick();
        OnClickCallback.invokeOnce();
    }
}
