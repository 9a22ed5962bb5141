/*
 * Builds one bar template for each side out of three strips, all cut from a single white pixel and
 * tinted. HealthBar gets the two strips for health and loss, while HealthBarSize gets all three
 * and their common parent, which it scales and lifts.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The bars above units under attack. Users scale their width; 1 is that of a small unit.</summary>
internal static class HealthBars
{
    /// <summary>The width for large units and buildings.</summary>
    public const float Large = 78f / 42;

    private static readonly Picture white = new("White", 1, 1, () => [255, 255, 255, 255]);

    public static readonly Template Human = define("Human", Palette.Bone);

    public static readonly Template Alien = define("Alien", Palette.Red);

    private static Template define(string side, Colour colour) => Template.define($"Interface/Health bar/{side}", bar =>
    {
        var size = bar.addChild("Size");
        var back = addStrip(size, "Back", 0.5f, 0, -2.9f, Palette.Ink);
        // The pivot sits on the bar's left end and that of the lost strip on its right end. A
        // change of X scale therefore moves only the inner edge: health at 0.7 spans -0.5 to 0.2,
        // and lost at 0.3 fills the rest.
        var health = addStrip(size, "Health", 0, -0.5f, -3, colour);
        var lost = addStrip(size, "Lost", 1, 0.5f, -3, Colour.lerp(Palette.Ink, colour, 0.2f));
        bar.add<HealthBar>(values => (values.greenHealth, values.redHealth) = (health, lost));
        bar.add<HealthBarSize>(frame =>
        {
            frame.Size = size.Transform;
            frame.Back = back;
            frame.Health = health;
            frame.Lost = lost;
        });
    });

    private static SpriteRenderer addStrip(SceneObject bar, string name, float pivot, float x, float z, Colour colour)
    {
        var sprite = new Sprite(name, white, 0, 0, 1, 1, new(pivot, 0.5f), 1);
        var strip = bar.addChild(name);
        strip.Transform.LocalPosition = new(x, 0, z);
        return strip.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Colour) = (sprite, colour));
    }
}
