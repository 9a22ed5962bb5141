namespace Redoubt.Engine;

/// <summary>Names of material values as small numbers: ask once, keep the id, use it every frame.</summary>
public static class ShaderProperty
{
    public static readonly int Colour = idOf("_Color");
    public static readonly int MainTexture = idOf("_MainTex");
    public static readonly int StencilValue = idOf("StencilMaskValue");
    public static readonly int StencilComparison = idOf("StencilCompOp");

    /// <summary>Int, 1 when the material writes its stencil value where it is drawn.</summary>
    public static readonly int StencilWrite = idOf("StencilWrite");

    private static Dictionary<string, int>? ids;
    private static List<string>? names;

    public static int idOf(string name)
    {
        ids ??= [];
        names ??= [];
        if (ids.TryGetValue(name, out var id)) return id;
        id = names.Count;
        names.Add(name);
        ids.Add(name, id);
        return id;
    }

    public static string nameOf(int id) => names![id];
}
