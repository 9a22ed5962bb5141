/*
 * Assembles the complete GLSL text of a shader's vertex and fragment stages by joining strings.
 * Both stages begin with the same kind of header, which declares one array of vec4 values and maps
 * each property name to its slot by a define. The fragment stage then adds shared uniforms and
 * noise functions, the shader's body and last main, because GLSL needs functions declared before
 * they are called.
 */
using System.Text;

namespace Redoubt.Engine;

/// <summary>The frame around the bodies of all shaders, for OpenGL 3.3 and OpenGL ES 3.0 alike.</summary>
internal static class ShaderSource
{
    /// <summary>
    /// The offset's y counts from the far end of v: with scale 0.5 and offset 0, v from 0 to 1
    /// becomes 0.5 to 1; with offset 0.25 it becomes 0.25 to 0.75.
    /// </summary>
    private const string Vertex =
        """
        uniform mat4 viewProjection;
        in vec3 position;
        in vec2 uv;
        in vec4 colour;
        out vec2 texturePlace;
        out vec4 tint;
        void main()
        {
            gl_Position = viewProjection * vec4(position, 1.0);
            texturePlace = uv * MAIN_SCALE + vec2(MAIN_OFFSET.x, 1.0 - MAIN_SCALE.y - MAIN_OFFSET.y);
            tint = colour * OWN_COLOUR;
        }
        """;

    /// <summary>
    /// The weights in cloud add up to 1, so it keeps the range of noise, 0 to 1.
    /// </summary>
    private const string Fragment =
        """
        uniform sampler2D mainTexture;
        uniform sampler2D screenTexture;
        uniform vec4 spriteRectangle;
        uniform vec4 uvPerUnit;
        uniform vec4 screen;
        uniform float time;
        in vec2 texturePlace;
        in vec4 tint;
        out vec4 result;

        // 0 to 1 over the picture, from the lower left.
        vec2 viewportPlace() { return vec2(gl_FragCoord.x * screen.x, gl_FragCoord.y * screen.y + screen.z); }

        float hash(vec2 p)
        {
            vec3 q = fract(vec3(p.xyx) * 0.1031);
            q += dot(q, q.yzx + 33.33);
            return fract((q.x + q.y) * q.z);
        }

        float noise(vec2 p)
        {
            vec2 cell = floor(p), f = fract(p);
            f = f * f * (3.0 - 2.0 * f);
            return mix(mix(hash(cell), hash(cell + vec2(1.0, 0.0)), f.x), mix(hash(cell + vec2(0.0, 1.0)), hash(cell + vec2(1.0, 1.0)), f.x), f.y);
        }

        float cloud(vec2 p) { return noise(p) * 0.55 + noise(p * 2.03 + 7.1) * 0.29 + noise(p * 4.1 + 3.7) * 0.16; }

        """;

    /// <summary>
    /// Discarded pixels write neither stencil nor colour. The test takes the texture's alpha,
    /// before tint and body change it.
    /// </summary>
    private const string Main =
        """

        void main()
        {
            vec4 texel = texture(mainTexture, texturePlace);
        #ifdef WRITES_STENCIL
            if (texel.a < 0.5) discard;
        #endif
            result = surface(texel, tint);
        }
        """;

    public static string vertex(Shader shader, bool isEmbedded) => header(shader, isEmbedded, false) + Vertex;

    public static string fragment(Shader shader, bool isEmbedded, bool writesStencil) =>
        header(shader, isEmbedded, writesStencil) + Fragment + shader.Body + Main;

    private static string header(Shader shader, bool isEmbedded, bool writesStencil)
    {
        var text = new StringBuilder();
        // The version has to be the first line. Embedded GLSL has no default float precision in
        // fragment stages.
        text.AppendLine(isEmbedded ? "#version 300 es\nprecision highp float;\nprecision highp int;" : "#version 330 core");
        if (writesStencil) text.AppendLine("#define WRITES_STENCIL");
        text.AppendLine($"uniform vec4 values[{shader.Properties.Count}];");
        text.AppendLine($"#define MAIN_SCALE values[{Shader.MainTextureSlot}].xy\n#define MAIN_OFFSET values[{Shader.MainTextureSlot}].zw");
        // In Flash, _OverLayColor follows the five shared values and becomes values[5]. The
        // replacement is textual, so a property must not be named like an identifier of the frame,
        // such as time.
        foreach (var property in shader.Properties)
            text.AppendLine($"#define {ShaderProperty.nameOf(property)} values[{shader.slotOf(property)}]");
        // Premultiplies the material's colour: (1, 0.5, 0, 0.5) becomes (0.5, 0.25, 0, 0.5).
        text.AppendLine($"#define OWN_COLOUR vec4(values[{Shader.ColourSlot}].rgb * values[{Shader.ColourSlot}].a, values[{Shader.ColourSlot}].a)");
        return text.ToString();
    }
}
