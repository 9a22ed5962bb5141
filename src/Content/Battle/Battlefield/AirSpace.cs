using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class AirSpace
{
    /// <summary>Outside all views: half the size on each side, and the height.</summary>
    private static readonly Vector3 size = new(26, 12, 18);

    /// <summary>Where the air ends for those who help the player from above.</summary>
    public static BoxCollider add()
    {
        var air = new SceneObject("Air space") { Layer = GlobalLayers.noCollision };
        air.Transform.Rotation = BattleGround.Rotation;
        return air.add<BoxCollider>(box =>
        {
            box.Size = size * new Vector3(2, 1, 2);
            box.Centre = new(0, size.Y / 2, 0);
        });
    }
}
