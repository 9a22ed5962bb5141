namespace Redoubt.Studio;

/// <summary>Where the studio finds and leaves its files.</summary>
public static class Project
{
    public static string Root { get; } = find();

    public static string Assets => Path.Combine(Root, "src/Content/assets");

    /// <summary>Results to look at; never committed.</summary>
    public static string Artifacts => Path.Combine(Root, "artifacts");

    private static string find()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Redoubt.slnx"))) return folder;
        return Directory.GetCurrentDirectory();
    }
}
