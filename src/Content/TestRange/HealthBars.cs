/*
 * Makes the bar from three strips, all one white pixel that is stretched and coloured: a dark
 * frame, a green part and a red part. HealthBar receives the green and red renderers, while
 * HealthBarBack takes the frame and the green strip and copies transparency and sorting from the
 * strip after each frame.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The bars above units under attack, one unit wide; users scale them.</summary>
internal static class HealthBars
{
    private const float Height = 0.065f;
    private const float Border = 0.022f;

    private static readonly Picture white = new("White", 1, 1, () => [255, 255, 255, 255]);

    public static readonly Template Standard = Template.define("Interface/Health bar", bar =>
    {
        var back = addStrip(bar, "Back", 0.5f, 0, -2.9f, "#0B0F13");
        // The border is added on both sides: 1 + 0.044 = 1.044 wide and 0.065 + 0.044 = 0.109
        // high.
        back.Transform.LocalScale = new(1 + Border * 2, Height + Border * 2, 1);
        // Pivot 0 at x = -0.5 holds the left end still when the width is scaled; the red strip is
        // held at the right end.
        var green = addStrip(bar, "Health", 0, -0.5f, -3, "#8CD850");
        var red = addStrip(bar, "Lost", 1, 0.5f, -3, "#B8322A");
        bar.add<HealthBar>(health => (health.greenHealth, health.redHealth) = (green, red));
        bar.add<HealthBarBack>(frame => (frame.Back, frame.Front) = (back, green));
    });

    private static SpriteRenderer addStrip(SceneObject bar, string name, float pivot, float x, float z, string colour)
    {
        var sprite = new Sprite(name, white, 0, 0, 1, 1, new(pivot, 0.5f), 1);
        var strip = bar.addChild(name);
        (strip.Transform.LocalPosition, strip.Transform.LocalScale) = (new(x, 0, z), new(1, Height, 1));
        return strip.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Colour) = (sprite, Colour.parse(colour)));
    }
}

/// <summary>The dark frame follows the fades of the bar.</summary>
internal sealed class HealthBarBack : Component
{
    public SpriteRenderer Back { get; set; } = null!;

    public SpriteRenderer Front { get; set; } = null!;

    protected override void onAfterFrame()
    {
        if (Back.Alpha != Front.Alpha) Back.Alpha = Front.Alpha;
        (Back.SortingLayerId, Back.SortingOrder) = (Front.SortingLayerId, Front.SortingOrder);
    }
}
