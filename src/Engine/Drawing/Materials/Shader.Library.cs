using System.Numerics;

namespace Redoubt.Engine;

// In all bodies colours are premultiplied; a texel may glow without alpha.
public sealed partial class Shader
{
    /// <summary>Texture × colour.</summary>
    public static Shader Sprite { get; } = new("Sprite", "vec4 surface(vec4 texel, vec4 tint) { return texel * tint; }");

    /// <summary>Covers the sprite with _OverLayColor by its alpha: white and short for a hit.</summary>
    public static Shader Flash { get; } = new("Flash",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec4 body = texel * tint;
            return vec4(mix(body.rgb, _OverLayColor.rgb * body.a, _OverLayColor.a), body.a);
        }
        """, ("_OverLayColor", new(1, 1, 1, 0)));

    /// <summary>An overlay and an outline around the silhouette. _OutlineSize and _OutLineOffset are in sprite units.</summary>
    public static Shader Highlight { get; } = new("Highlight",
        """
        // Neighbours in the same texture don't belong to the sprite.
        float cover(vec2 place)
        {
            vec2 low = min(spriteRectangle.xy, spriteRectangle.zw), high = max(spriteRectangle.xy, spriteRectangle.zw);
            vec2 inside = step(low, place) * step(place, high);
            return inside.x * inside.y * texture(mainTexture, place).a;
        }

        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 low = min(spriteRectangle.xy, spriteRectangle.zw), high = max(spriteRectangle.xy, spriteRectangle.zw);
            vec2 inside = step(low, texturePlace) * step(texturePlace, high);
            vec4 body = texel * inside.x * inside.y * tint;
            body.rgb = mix(body.rgb, _OverLayColor.rgb * body.a, _OverLayColor.a);

            vec2 centre = texturePlace - vec2(_OutLineOffset.x, -_OutLineOffset.y) * uvPerUnit.xy;
            vec2 radius = _OutlineSize.x * uvPerUnit.xy;
            float near = cover(centre);
            for (int i = 0; i < 16; i++)
            {
                float angle = float(i) * 0.3926991;
                vec2 direction = vec2(cos(angle), sin(angle)) * radius;
                near = max(near, max(cover(centre + direction * 0.95), cover(centre + direction * 0.5)));
            }
            float line = smoothstep(0.15, 0.75, near) * _OutlineColor.a * tint.a;
            return body + vec4(_OutlineColor.rgb, 1.0) * line * (1.0 - body.a);
        }
        """,
        ("_OverLayColor", new(1, 1, 1, 0)), ("_OutlineColor", Vector4.One), ("_OutlineSize", new(0.04f, 0, 0, 0)),
        ("_OutLineOffset", default),
        ("_RenderCentre", default))
    { DrawsOutside = true, NeedsPlace = true };

    /// <summary>
    /// Eats the sprite away in patches with a glowing edge: _DissolveAmount 0 shows all of it, 1 nothing. The pattern lies on
    /// the screen, moved by _uvOffset, finer with a higher _UvScaleFactor.
    /// </summary>
    public static Shader Dissolve { get; } = new("Dissolve",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = (viewportPlace() - _uvOffset.xy) * vec2(abs(screen.y) / screen.x, 1.0);
            float width = _EdgeWidth.x;
            float rest = clamp(cloud(place * _UvScaleFactor.x * 5.0) * 1.3 - 0.15, 0.01, 0.99) - _DissolveAmount.x * (1.0 + width) + width;
            vec4 body = texel * tint * smoothstep(0.0, 0.02, rest);
            float glow = (1.0 - smoothstep(0.0, width, rest)) * _EdgeColor.a;
            return vec4(body.rgb * (1.0 - glow) + _EdgeColor.rgb * body.a * glow * 1.6, body.a);
        }
        """,
        ("_DissolveAmount", default), ("_UvScaleFactor", new(10, 0, 0, 0)), ("_uvOffset", default),
        ("_EdgeColor", new(1, 0.62f, 0.2f, 1)), ("_EdgeWidth", new(0.2f, 0, 0, 0)));

    /// <summary>A skin of energy to lay over a sprite as its second material; _DissolveAmount 1 makes it vanish.</summary>
    public static Shader Shield { get; } = new("Shield",
        """
        // Distance to the border of the nearest hexagon, 0 on the border.
        float cells(vec2 p)
        {
            const vec2 size = vec2(1.0, 1.7320508);
            vec2 a = mod(p, size) - size * 0.5, b = mod(p - size * 0.5, size) - size * 0.5;
            vec2 nearest = abs(dot(a, a) < dot(b, b) ? a : b);
            return 0.5 - max(dot(nearest, size * 0.5), nearest.x);
        }

        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = (viewportPlace() - _uvOffset.xy) * vec2(abs(screen.y) / screen.x, 1.0) * _UvScaleFactor.x;
            float border = 1.0 - smoothstep(0.02, 0.16, cells(place * 6.0));
            float wave = pow(0.5 + 0.5 * sin(place.y * 5.0 + place.x * 2.0 - time * 3.0 + cloud(place * 2.0) * 3.0), 3.0);
            float strength = 1.0 - _DissolveAmount.x;
            float light = (0.22 + border * 0.5 + wave * (0.25 + border * 0.5)) * strength * texel.a;
            return vec4(tint.rgb * light, 0.18 * strength * texel.a * tint.a);
        }
        """,
        ("_DissolveAmount", default), ("_UvScaleFactor", new(10, 0, 0, 0)), ("_uvOffset", default));

    /// <summary>_ColorSaturation 0 leaves the colours, 1 takes them all.</summary>
    public static Shader Desaturate { get; } = new("Desaturate",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec4 body = texel * tint;
            float grey = dot(body.rgb, vec3(0.299, 0.587, 0.114));
            return vec4(mix(body.rgb, vec3(grey), clamp(_ColorSaturation.x, 0.0, 1.0)), body.a);
        }
        """, ("_ColorSaturation", default));

    /// <summary>
    /// Shows the part of the surface up to _Fillpercentage (0 to 1), from the left unless _FillDirection points elsewhere.
    /// </summary>
    public static Shader Fill { get; } = new("Fill",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = (texturePlace - spriteRectangle.xy) / (spriteRectangle.zw - spriteRectangle.xy) - 0.5;
            float along = dot(place, _FillDirection.xy) / (abs(_FillDirection.x) + abs(_FillDirection.y)) + 0.5;
            float softness = fwidth(along);
            float shown = 1.0 - smoothstep(_Fillpercentage.x - softness, _Fillpercentage.x + softness * 0.01, along);
            return mix(_EmptyColor * texel.a * tint.a, texel * tint, shown) * _Globalopacity.x;
        }
        """,
        ("_Fillpercentage", Vector4.One), ("_Globalopacity", Vector4.One), ("_FillDirection", Vector4.UnitX), ("_EmptyColor", default))
    { NeedsPlace = true };

    /// <summary>
    /// Shows a sector up to _Fillpercentage (0 to 1), clockwise from the top unless _FillStart (degrees) says otherwise.
    /// </summary>
    public static Shader RadialFill { get; } = new("Radial fill",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 place = (texturePlace - spriteRectangle.xy) / (spriteRectangle.zw - spriteRectangle.xy) - 0.5;
            float along = fract(atan(place.x, place.y) / 6.2831853 - _FillStart.x / 360.0 + 1.0);
            float softness = 0.004 / max(length(place), 0.02);
            float full = step(0.9999, _Fillpercentage.x);
            float shown = max(full, 1.0 - smoothstep(_Fillpercentage.x - softness, _Fillpercentage.x, along));
            return mix(_EmptyColor * texel.a * tint.a, texel * tint, shown) * _Globalopacity.x;
        }
        """,
        ("_Fillpercentage", Vector4.One), ("_Globalopacity", Vector4.One), ("_FillStart", default), ("_EmptyColor", default))
    { NeedsPlace = true };

    /// <summary>Bends what lies behind, like hot air, along the slopes of the texture's alpha.</summary>
    public static Shader Distortion { get; } = new("Distortion",
        """
        vec4 surface(vec4 texel, vec4 tint)
        {
            if (_DistortionEnabled.x == 0.0) return texel * tint;
            vec2 pixel = 3.0 / vec2(textureSize(mainTexture, 0));
            float right = texture(mainTexture, texturePlace + vec2(pixel.x, 0.0)).a - texture(mainTexture, texturePlace - vec2(pixel.x, 0.0)).a;
            float up = texture(mainTexture, texturePlace - vec2(0.0, pixel.y)).a - texture(mainTexture, texturePlace + vec2(0.0, pixel.y)).a;
            vec2 shift = vec2(right, up) * _DistortionStrengthScaled.x * tint.a;
            vec3 behind = texture(screenTexture, gl_FragCoord.xy * abs(screen.xy) + shift).rgb;
            float cover = smoothstep(0.0, 0.15, texel.a);
            return vec4(behind * cover, cover);
        }
        """, ownColour: "_TintColor", [("_DistortionEnabled", Vector4.One), ("_DistortionStrengthScaled", new(0.1f, 0, 0, 0))])
    { ReadsScreen = true };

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
