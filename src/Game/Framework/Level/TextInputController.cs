using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A text that tells its new size one frame after it changes, when it has been laid out.</summary>
public sealed class TextInputController : InjectableEnhancedBehaviour, IBoundsChangedBroadcaster
{
    [InjectComponent] private TextLabel uiText = null!;

    public Callback<Bounds> OnBoundsChangedCallback { get; } = new();

    public string Text
    {
        get => uiText.Text;
        set
        {
            uiText.Text = value;
            if (OnBoundsChangedCallback.NumberOfRegisteredActions > 0) startRoutine(dispatchOnTextBoundsChangedCallback());
        }
    }

    private IEnumerator<Wait?> dispatchOnTextBoundsChangedCallback()
    {
        yield return null;
        var area = uiText.TextBounds;
        OnBoundsChangedCallback.invoke(new(new Vector3(area.Min, 0), new Vector3(area.Max, 0)));
    }
}
