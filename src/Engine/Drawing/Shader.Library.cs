using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class Shader
{
    /// <summary>Texture × colour.</summary>
    public static Shader Sprite { get; } = new("Sprite", "vec4 surface(vec4 texel, vec4 tint) { return texel * tint; }");
}
