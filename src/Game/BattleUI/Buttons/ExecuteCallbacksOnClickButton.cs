namespace Redoubt;

/// <summary>Does at its next click what others have asked for, once.</summary>
public sealed class ExecuteCallbacksOnClickButton : BaseButton
{
    private readonly Callback onClickCallback = new();

    public void registerOnClickCallback(Action handler) => onClickCallback.add(handler);

    protected override void onClick()
    {
        onValidButtonClick();
        onClickCallback.invokeOnce();
    }
}
