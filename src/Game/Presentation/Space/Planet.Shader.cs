/*
 * Draws the world on the square that Planet.draw lays out, one pixel at a time. There surface()
 * turns the texture place into a point p with the world's edge at length 1: ground() shades what
 * lies inside, glow() the air outside, and the edge pixel mixes both by cover. Directions arrive
 * in the viewer's frame, x right, y up, z toward the viewer, so normal.z is 1 in the middle and 0
 * at the edge. Light is added up in linear values, with pow 2.2 on the way in, and film() brings
 * it back for the screen.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class Planet
{
    /// <summary>
    /// The w parts carry numbers of their own: _North.w the map level at the middle (2 texels to a
    /// pixel give 1), _Meridian.w the clouds' shift in turns, _Sun.w the square's half width in
    /// radii, so at 1.17 the world's right edge lies at texture place 0.927. The map holds relief,
    /// colour, clouds and night from top to bottom; strip() stays a border inside each, or
    /// filtering would mix in its neighbour. The day part fades to nothing at facing -0.3 and the
    /// night part at 0.06, where their branches end, so limit and fade must move together.
    /// </summary>
    private static readonly Shader shader = new("Planet",
        """
        const float PI = 3.14159265;

        // Like smoothstep, with the limits in either order.
        float rise(float from, float to, float x)
        {
            float t = clamp((x - from) / (to - from), 0.0, 1.0);
            return t * t * (3.0 - 2.0 * t);
        }

        // Turns around the world, and from the north pole (0) to the south pole (1).
        vec2 placeOn(vec3 normal)
        {
            vec3 north = _North.xyz, meridian = _Meridian.xyz;
            vec3 east = cross(north, meridian);
            return vec2(atan(dot(normal, east), dot(normal, meridian)) / (2.0 * PI) + 0.5, acos(clamp(dot(normal, north), -1.0, 1.0)) / PI);
        }

        // One of the strips of the map; they end at these shares of its height.
        vec3 strip(vec2 place, float top, float bottom, float level)
        {
            float border = exp2(max(level, 0.0)) / float(textureSize(mainTexture, 0).y);
            return textureLod(mainTexture, vec2(place.x, clamp(mix(top, bottom, place.y), top + border, bottom - border)), level).rgb;
        }

        float clouds(vec2 place, float level)
        {
            return strip(place + vec2(_Meridian.w, 0.0), 2.0 / 3.0, 5.0 / 6.0, level - 1.0).r;
        }

        // Dark stays deep and bright rolls off, as on film.
        vec3 film(vec3 x)
        {
            return pow(clamp(x * (2.51 * x + 0.03) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0), vec3(1.0 / 2.2));
        }

        vec3 air() { return pow(_Air.rgb, vec3(2.2)); }

        vec3 ground(vec3 normal)
        {
            vec3 sunPlace = _Sun.xyz, dusk = vec3(1.0, 0.147, 0.029);
            float facing = dot(normal, sunPlace);
            // Toward the edge more of the map lies in a pixel.
            float level = _North.w - 0.6 * log2(max(normal.z, 0.08));
            vec2 place = placeOn(normal);
            float cloud = clouds(place, level);
            vec3 light = vec3(0.0);
            if (facing > -0.3)
            {
                float relief = strip(place, 0.0, 1.0 / 3.0, level).r * 2.0 - 1.0;
                if (level < 0.0)
                {
                    // Where the map has no more detail, its own relief repeats in small.
                    vec2 small = vec2(place.x * 6.0, 0.5 + 0.2 * (abs(fract(place.y * 7.5) * 2.0 - 1.0) * 2.0 - 1.0));
                    relief += (strip(small, 0.0, 1.0 / 3.0, level + 2.5).r * 2.0 - 1.0) * 0.45 * min(1.0, -level);
                }
                vec3 colour = pow(strip(place, 1.0 / 3.0, 2.0 / 3.0, level), vec3(2.2));
                float lit = max(0.0, facing + relief * sqrt(1.0 - facing * facing)) * rise(-0.06, 0.16, facing);
                vec3 sun = mix(vec3(1.02, 0.97, 0.9), vec3(1.1, 0.5, 0.24), rise(0.42, -0.02, facing)) * 3.4;

                // One step toward the sun, on the map.
                vec3 east = cross(_North.xyz, normal);
                float round = max(dot(east, east), 0.01);
                vec2 toSun = vec2(dot(sunPlace, east) / (2.0 * round), -dot(sunPlace, cross(normal, east)) / sqrt(round)) / PI;
                float shadow = clouds(place + toSun * 0.022, level + 1.0);
                light = colour * sun * lit * (1.0 - 0.62 * shadow * (1.0 - cloud * 0.5))
                    + colour * vec3(0.012, 0.017, 0.026) * rise(-0.3, 0.1, facing);
                float slope = cloud - clouds(place + toSun * 0.01, level);
                float cloudLight = rise(-0.1, 0.75, facing) * 0.95 + 0.02 * rise(-0.3, 0.0, facing);
                vec3 cloudColour = pow(_Clouds.rgb, vec3(2.2)) * sun * (0.62 * cloudLight * (1.0 + clamp(slope * 2.4, -0.45, 0.5)));
                light = mix(light, cloudColour, cloud * 0.92);
            }
            if (facing < 0.06)
            {
                vec3 night = pow(strip(place, 5.0 / 6.0, 1.0, level - 1.0), vec3(2.2));
                light += night * rise(0.06, -0.16, facing) * (1.0 - cloud * 0.7);
            }

            // Air thickens toward the edge, and shines only where the sun reaches it.
            float edge = 1.0 - normal.z, day = rise(-0.28, 0.55, facing);
            vec3 sky = mix(air(), dusk, rise(0.32, -0.08, facing) * 0.75);
            float haze = (0.05 + 0.85 * pow(edge, 3.2)) * mix(0.25, 1.0, day);
            return mix(light, sky * 1.5 * day, clamp(haze, 0.0, 1.0)) + air() * 0.035 * pow(edge, 4.0);
        }

        vec3 glow(vec2 p, float distance)
        {
            float facing = dot(p / distance, _Sun.xy), away = max(distance - 1.0, 0.0);
            float strength = exp(-away * 62.0) * 1.25 + exp(-away * 15.0) * 0.2;
            vec3 colour = mix(air(), vec3(1.0, 0.147, 0.029), rise(0.12, -0.35, facing) * 0.6);
            return colour * (strength * 1.25 * rise(-0.42, 0.62, facing) * rise(_Sun.w, 1.0, distance));
        }

        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 p = (texturePlace * 2.0 - 1.0) * vec2(_Sun.w, -_Sun.w);
            float distance = length(p), pixel = fwidth(distance);
            float cover = clamp((1.0 - distance) / pixel + 0.5, 0.0, 1.0);
            vec4 result = vec4(0.0);
            if (cover < 1.0)
            {
                vec3 colour = film(glow(p, max(distance, 0.5)) * 0.6);
                result = vec4(colour, max(colour.r, max(colour.g, colour.b)));
            }
            if (cover > 0.0)
            {
                vec2 inside = p / max(1.0, distance * 1.0001);
                vec3 normal = vec3(inside, sqrt(max(0.0, 1.0 - dot(inside, inside))));
                result = mix(result, vec4(film(ground(normal) * 0.6), 1.0), cover);
            }
            // Soft shades would lie in steps.
            result.rgb += (hash(gl_FragCoord.xy) - 0.5) / 255.0;
            return result * tint;
        }
        """,
        ("_North", default), ("_Meridian", default), ("_Sun", default), ("_Air", default), ("_Clouds", default));
}
