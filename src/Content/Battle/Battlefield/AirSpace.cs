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
        air.addChild("Border", border =>
        {
            border.Layer = GlobalLayers.airSpace;
            addBox(border).IsTrigger = true;
            border.add<ResourceRecycler>();
        });
        return addBox(air);
    }

    private static BoxCollider addBox(SceneObject air) =>
        air.add<BoxCollider>(box => (box.Size, box.Centre) = (size * new Vector3(2, 1, 2), new(0, size.Y / 2, 0)));
}
