using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>An enemy that lived long enough: grown by a fifth, with a paler shell and an aura of toxic light.</summary>
internal static class EliteSkin
{
    public const float Size = 1.2f;

    /// <summary>How much wider the light is than the body.</summary>
    private const float AuraSize = 1.45f;

    private static readonly Colour auraLight = new(0.30f, 0.62f, 0.10f, 0.5f);

    /// <summary>Bleaches the body but keeps its light and shade.</summary>
    private static readonly Shader bleached = new("Bleached",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec4 body = texel * tint;
            float light = dot(body.rgb, vec3(0.35, 0.5, 0.15));
            // Eyes and acid keep their green.
            float toxic = clamp((body.g - max(body.r, body.b)) * 4.0 - 0.3, 0.0, 1.0);
            return vec4(mix(body.rgb, _ShellColor.rgb * light, _ShellColor.a * (1.0 - toxic)) * 1.2, body.a);
        }
        """, ("_ShellColor", new(1.9f, 1.8f, 1.4f, 0.42f)));

    public static readonly Material Shell = new(bleached, "Elite shell");
    private static readonly Material aura = new(Shader.Sprite, "Elite aura") { Blend = BlendMode.Additive };

    public static void addTo(SceneObject enemy, SpriteRenderer body)
    {
        enemy.Transform.LocalScale = new(Size);
        body.SharedMaterial = Shell;
        var glow = Art.Effects.Glow;
        enemy.addChild("Aura", child =>
        {
            child.Transform.LocalScale = new(AuraSize * body.Sprite!.Size.X / glow.Size.X);
            child.add<SpriteRenderer>(light =>
            {
                light.Sprite = glow;
                light.Colour = auraLight;
                light.SharedMaterial = aura;
                light.SortingLayerId = GlobalSortingsLayers.behindDefault;
                light.SortingOrder = 1;
            });
            child.add<BodyShadow>(follower => follower.body = body);
        });
    }
}
