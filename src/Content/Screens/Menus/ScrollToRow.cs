using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Opens a long list where one of its rows is, and finds others later.</summary>
internal sealed class ScrollToRow : Component
{
    /// <summary>Asked when the list first appears.</summary>
    public Func<int> findFirstRow = static () => 0;

    public int Rows { get; set; }

    protected override void onFirstActivated() => show(findFirstRow());

    public void show(int row)
    {
        var list = SceneObject.getComponentInChildren<ScrollView>(includeInactive: true)!;
        // The rows have no places yet.
        list.Content!.SceneObject.getComponent<VerticalLayout>()!.layOut();
        var content = list.Content.Size.Y;
        list.stop();
        list.Offset = new(0, content * (row + 0.5f) / Rows - list.Content.Parent!.Size.Y / 2);
    }
}
