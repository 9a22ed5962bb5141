namespace Redoubt;

/// <summary>
/// Of several running games the first one owns the saved files, until it ends in whatever way. The others would write back what
/// they have read at their start, so they never become the owner.
/// </summary>
internal static class SaveFolderOwner
{
    private static string? folder;
    private static FileStream? mark;
    private static bool isOurFolder;

    public static bool isOurs(string saveFolder)
    {
        if (folder == saveFolder) return isOurFolder;
        release();
        folder = saveFolder;
        var path = Path.Combine(saveFolder, "running");
        try
        {
            Directory.CreateDirectory(saveFolder);
            mark = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            isOurFolder = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where nobody can write, there is nothing to protect.
            isOurFolder = !isHeldByAnother(exception);
        }

        return isOurFolder;
    }

    public static void release()
    {
        mark?.Dispose();
        (folder, mark, isOurFolder) = (null, null, false);
    }

    /// <summary>The codes of Linux, macOS and Windows for a file in use.</summary>
    private static bool isHeldByAnother(Exception exception) => exception.HResult is 11 or 35 or unchecked((int)0x80070020);
}
