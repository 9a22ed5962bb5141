using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Parts the bodies of a crowd: each has a thin dark rim, which lies over whoever is behind it, and is a little darker or
/// lighter than the next.
/// </summary>
internal sealed class BodyRim : CompRefEnhancedBehaviour
{
    /// <summary>World units around the body, and how far behind it the rim lies.</summary>
    private const float Width = 0.045f, Depth = 0.005f;

    private const float DarkestBody = 0.66f;

    private SpriteRenderer rim = null!;

    public SpriteRenderer Body { get; set; } = null!;

    public static void addTo(SceneObject enemy) => enemy.addChild("Rim", child =>
    {
        var body = enemy.getComponent<SpriteRenderer>()!;
        child.add<SpriteRenderer>(rim =>
        {
            (rim.Sprite, rim.Colour) = (body.Sprite, Colour.Black.withAlpha(0.85f));
            // Flyers lie above all others.
            rim.SortingLayerId = body.SortingLayerId;
        });
        child.add<BodyShadow>(follower => follower.body = body);
        child.add<BodyRim>(rim => rim.Body = body);
    });

    protected override void onCreated()
    {
        base.onCreated();
        rim = getRequiredComponent<SpriteRenderer>();
    }

    protected override void onEnabled()
    {
        var light = float.Lerp(DarkestBody, 1, GameRandom.Looks.NextSingle());
        Body.Colour = new Colour(light, light, light, Body.Alpha);
    }

    protected override void onBeforeDrawing()
    {
        if (!Body.IsVisible || Body.Sprite is not { } picture) return;
        rim.Sprite = picture;
        var scale = new Vector3((picture.Size + new Vector2(2 * Width)) / picture.Size, 1);
        var middle = new Vector3((picture.BoundsMin + picture.BoundsMax) / 2, 0);
        (Transform.LocalScale, Transform.LocalPosition) = (scale, middle - middle * scale + new Vector3(0, 0, Depth));
    }
}
