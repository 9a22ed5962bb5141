using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Opens a long list where one of its rows is.</summary>
internal sealed class ScrollToRow : Component
{
    public int Row { get; set; }

    public int Rows { get; set; }

    protected override void onFirstActivated()
    {
        var list = SceneObject.getComponentInChildren<ScrollView>(includeInactive: true)!;
        // The rows have no places yet.
        list.Content!.SceneObject.getComponent<VerticalLayout>()!.layOut();
        var content = list.Content.Size.Y;
        list.Offset = new(0, content * (Row + 0.5f) / Rows - list.Content.Parent!.Size.Y / 2);
    }
}
