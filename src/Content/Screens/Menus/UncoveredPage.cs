using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A page that needs the whole screen: what would lie over it waits until the player leaves.</summary>
internal sealed class UncoveredPage : Component
{
    private readonly List<SceneObject> covers = [];

    public Func<IEnumerable<SceneObject?>> ListCovers { get; set; } = null!;

    protected override void onEnabled()
    {
        foreach (var cover in ListCovers())
        {
            if (cover is null) continue;
            covers.Add(cover);
            cover.Active = false;
        }
    }

    protected override void onDisabled()
    {
        foreach (var cover in covers)
            if (cover.exists()) cover.Active = true;
        covers.Clear();
    }
}
