using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The last picture of a dead unit.</summary>
internal sealed class Corpse : Component
{
    public SpriteRenderer Body { get; set; } = null!;

    public SpriteRenderer Shadow { get; set; } = null!;

    /// <param name="altitude">How high above the ground the unit's own place was.</param>
    public void show(SpriteRenderer dead, float altitude)
    {
        (Body.Sprite, Shadow.Sprite) = (dead.Sprite, dead.Sprite!.Shadow);
        Body.Colour = dead.Colour.withAlpha(Body.Alpha);
        var size = dead.Transform.LocalScale;
        Transform.LocalScale = size;
        Body.SharedMaterial = size.X > 1 ? EliteSkin.Shell : Material.Default;
        Shadow.Transform.LocalPosition = BattleGround.at(default, -altitude / size.X);
    }
}
