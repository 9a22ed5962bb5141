using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>How the C library deals out memory, which pictures and a graphics driver without a chip take from it.</summary>
internal static partial class CLibrary
{
    private const int MmapThreshold = -3;
    private const int LargeBlock = 1_000_000;

    /// <summary>
    /// Large blocks go back to the system when they are freed. By itself the library learns to keep them for later, and after a few
    /// battles holds a gigabyte of nothing.
    /// </summary>
    public static void keepNoLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            setOption(MmapThreshold, LargeBlock);
        }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int setOption(int option, int value);
}
