/*
 * Builds a platform's charge display from two strips, a dark tube and the lights on top of it,
 * both made of one stretched white pixel. Both start inactive; addLightBar returns the
 * LightProgressBar, which holds the tube as well, so that its owner can handle the two together.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The lights at the front of a platform that tell how far its tower's special attack is charged.</summary>
internal static class LightBars
{
    private const float Width = 0.62f;
    private const float Height = 0.05f;

    /// <summary>Of the dark tube around the lights.</summary>
    private const float Edge = 0.03f;

    private static readonly Vector3 place = new(0, -0.65f, -0.5f);
    /// <summary>
    /// One opaque white pixel is enough for both strips, since the scale gives the size and the
    /// renderer the colour.
    /// </summary>
    private static readonly Picture white = new("White", 1, 1, () => [255, 255, 255, 255]);

    public static readonly SpecialAbilityLightBarColours Colours = new(
        ChargingColour: Palette.Cyan, FullyCharged: Palette.Amber, ActiveColour: Colour.White, CoolDownPeriod: Palette.Red);

    public static LightProgressBar addLightBar(this SceneObject platform)
    {
        // The edge counts on both sides: 0.62 by 0.05 becomes 0.68 by 0.11.
        var tube = addStrip(platform, "Light bar", new(Width + Edge * 2, Height + Edge * 2), Palette.Ink);
        tube.Active = false;
        var lights = addStrip(platform, "Lights", new(Width, Height), Colour.White);
        lights.Active = false;
        // Slightly nearer to the viewer than the tube, which would otherwise share its depth.
        lights.Transform.LocalPosition -= Vector3.UnitZ * 0.01f;
        lights.add<SpriteRenderFlicker>(flicker =>
        {
            (flicker.timeBetweenFlickers, flicker.flickerPeriod, flicker.ease) = (new(0.05f, 0.2f), new(0.1f, 0.25f), Ease.InOutSine);
            (flicker.alphaMinRange, flicker.Enabled) = (new(0.25f, 0.5f), false);
        });
        return lights.add<LightProgressBar>(bar => bar.tube = tube);
    }

    private static SceneObject addStrip(SceneObject platform, string name, Vector2 size, Colour colour) => platform.addChild(name, strip =>
    {
        (strip.Transform.LocalPosition, strip.Transform.LocalScale) = (place, new(size, 1));
        strip.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Colour) = (new(name, white, 0, 0, 1, 1, new(0.5f), 1), colour));
    });
}
