using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Keys that do what a button on the screen does. Of several for one key only that of the youngest screen counts.</summary>
internal sealed class Shortcut : Component
{
    private static readonly List<Shortcut> waiting = [];

    static Shortcut() => GameLoop.Resetting += waiting.Clear;

    public Key Key { get; set; }

    public Action Pressed { get; set; } = null!;

    protected override void onEnabled() => waiting.Add(this);

    protected override void onDisabled() => waiting.Remove(this);

    protected override void onFrame()
    {
        if (Input.wasPressed(Key) && waiting.FindLast(other => other.Key == Key) == this) Pressed();
    }
}
