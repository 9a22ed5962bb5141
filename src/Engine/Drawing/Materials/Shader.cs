using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// How a surface is drawn: the body of a fragment program and the named values that it reads. All shaders share the same
/// frame (vertex format, texture, colour, stencil), see <see cref="ShaderSource"/>. Compiled on first use.
/// </summary>
public sealed partial class Shader
{
    // Every shader declares these first.
    internal const int StencilValueSlot = 0;
    internal const int StencilComparisonSlot = 1;
    internal const int StencilWriteSlot = 2;
    internal const int MainTextureSlot = 3;
    internal const int ColourSlot = 4;

    private static readonly List<Shader> all = [];

    private readonly List<int> properties = [];
    private readonly List<Vector4> defaults = [];
    private int[] slots = [];

    /// <param name="name">For logs.</param>
    /// <param name="body">GLSL: <c>vec4 surface(vec4 texel, vec4 tint)</c>, premultiplied, and what it needs.</param>
    /// <param name="values">Names with their defaults; the stencil values, _Color and _MainTex are always there.</param>
    public Shader(string name, string body, params ReadOnlySpan<(string Name, Vector4 Default)> values)
        : this(name, body, ownColour: "_Color", values)
    {
    }

    private Shader(string name, string body, string ownColour, ReadOnlySpan<(string Name, Vector4 Default)> values)
    {
        Name = name;
        Body = body;
        declare(ShaderProperty.StencilValue, default);
        declare(ShaderProperty.StencilComparison, default);
        declare(ShaderProperty.StencilWrite, default);
        declare(ShaderProperty.MainTexture, new(1, 1, 0, 0));
        declare(ShaderProperty.idOf(ownColour), Vector4.One);
        foreach (var (property, value) in values) declare(ShaderProperty.idOf(property), value);
        Defaults = [.. defaults];
        all.Add(this);
    }

    public string Name { get; }

    /// <summary>All names that materials of this shader have.</summary>
    public IReadOnlyList<int> Properties => properties;

    internal static IReadOnlyList<Shader> All => all;

    internal string Body { get; }

    internal Vector4[] Defaults { get; }

    /// <summary>Draws beyond the sprite's edge, so it needs a whole quad with a margin in place of the silhouette.</summary>
    internal bool DrawsOutside { get; init; }

    /// <summary>Reads where the sprite lies in its texture, which costs a draw call for each sprite.</summary>
    internal bool NeedsPlace { get; init; }

    /// <summary>Reads what was drawn before, so the picture so far is copied for it.</summary>
    internal bool ReadsScreen { get; init; }

    /// <summary>The compiled programs without and with stencil writing, kept here by the graphics device.</summary>
    internal ShaderProgram?[] Programs { get; } = new ShaderProgram?[2];

    internal int slotOf(int property) => (uint)property < (uint)slots.Length ? slots[property] : -1;

    private void declare(int property, Vector4 value)
    {
        if (property >= slots.Length)
        {
            var known = slots.Length;
            Array.Resize(ref slots, property + 1);
            Array.Fill(slots, -1, known, slots.Length - known);
        }
        slots[property] = defaults.Count;
        properties.Add(property);
        defaults.Add(value);
    }

    public override string ToString() => Name;
}
