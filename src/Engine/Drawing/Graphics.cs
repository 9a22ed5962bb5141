using Silk.NET.OpenGL;

namespace Redoubt.Engine;

public static class Graphics
{
    private static readonly List<IDrawSource> sources = [];

    internal static GL? Gl { get; private set; }

    /// <summary>From now on the source draws in every pass.</summary>
    public static void add(IDrawSource source) => sources.Add(source);

    public static void remove(IDrawSource source) => sources.Remove(source);

    internal static void reportFault(string text) => Console.Error.WriteLine(text);
}
