/*
 * Plays the platform's film in a loop with a rest, and moves the load to match the picture.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lowers what stands on a platform, and raises it again.</summary>
internal sealed class GalleryLift : Component
{
    private const float Rest = 1;

    private float time;

    public SpriteRenderer Body { get; set; } = null!;

    public Transform Load { get; set; } = null!;

    protected override void onFrame()
    {
        var film = Art.Platform.Install;
        time = (time + TimeManager.DeltaTime) % (film.Duration + Rest);
        Body.Sprite = film[0, film.frameAt(time)];
        var part = Math.Clamp(time / film.Duration, 0, 1);
        // Part 0.235 gives way 0.5, half lowered. From 0.44 to 0.56 the load stays down; in the
        // rest part is 1, so it's up.
        var way = Math.Clamp((MathF.Min(part, 1 - part) - 0.03f) / 0.41f, 0, 1);
        Load.LocalPosition = Vector3.Transform(Vector3.Lerp(Art.Platform.Deck, Art.Platform.Lowered,
            way * way * (3 - 2 * way)), BattleGround.Rotation);
    }
}
