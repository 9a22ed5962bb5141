using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The last picture of a dead unit.</summary>
internal sealed class Corpse : Component
{
    public SpriteRenderer Body { get; set; } = null!;

    public SpriteRenderer Shadow { get; set; } = null!;

    public void show(Sprite last) => (Body.Sprite, Shadow.Sprite) = (last, last.Shadow);
}
