using System.Numerics;

namespace Redoubt.Engine;

// In all bodies colours are premultiplied; a texel may glow without alpha.
public sealed partial class Shader
{
    /// <summary>Texture × colour.</summary>
    public static Shader Sprite { get; } = new("Sprite", "vec4 surface(vec4 texel, vec4 tint) { return texel * tint; }");

    /// <summary>Moving static with dark lines, for a picture that is badly received.</summary>
    public static Shader ScreenNoise { get; } = new("Screen noise",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = viewportPlace();
            float moment = floor(time * 24.0);
            float grain = hash(floor(gl_FragCoord.xy / 2.0) + moment * vec2(17.0, 31.0));
            float band = smoothstep(0.6, 1.0, noise(vec2(place.y * 9.0 - time * 3.0, moment)));
            float line = 0.75 + 0.25 * step(0.5, fract(gl_FragCoord.y / 4.0));
            float light = (grain * 0.75 + band * 0.35) * line;
            return vec4(vec3(0.86, 0.93, 1.0) * light, 1.0) * tint.a * texel.a;
        }
        """);
}
