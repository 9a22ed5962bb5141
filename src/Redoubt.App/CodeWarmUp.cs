using System.Reflection;
using System.Runtime.CompilerServices;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.App;

/// <summary>
/// Has the game's code compiled beside the menus. Else each part would be compiled when it first runs, which holds up the
/// first shots of a battle.
/// </summary>
internal static class CodeWarmUp
{
    public static void start() =>
        new Thread(compileAll) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Code warm-up" }.Start();

    private static void compileAll()
    {
        try
        {
            foreach (var assembly in (Assembly[])[typeof(GameLoop).Assembly, typeof(Template).Assembly, typeof(GameContent).Assembly])
                foreach (var type in assembly.GetTypes())
                    if (!type.ContainsGenericParameters) compile(type);
        }
        catch (Exception fault)
        {
            // The rest is compiled when it runs.
            Log.warning($"The code can't be compiled in advance: {fault.Message}");
        }
    }

    private static void compile(Type type)
    {
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public
            | BindingFlags.NonPublic;
        foreach (var method in type.GetMethods(own).Cast<MethodBase>().Concat(type.GetConstructors(own & ~BindingFlags.Static)))
            if (!method.ContainsGenericParameters && method.GetMethodBody() is not null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
