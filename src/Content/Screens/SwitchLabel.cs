using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells how something is set, whoever has changed it: keys do it as well.</summary>
internal sealed class SwitchLabel : Component
{
    public TextLabel Text { get; set; } = null!;

    public Func<bool> IsOn { get; set; } = null!;

    public string On { get; set; } = "";

    public string Off { get; set; } = "";

    protected override void onFrame() => Text.Text = IsOn() ? On : Off;
}
