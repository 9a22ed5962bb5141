namespace Redoubt;

public sealed class MainMenuData : ISavedRecord
{
    public static string FileName => "msd.dat";

    /// <summary>The highest mission that the menu has announced as newly opened.</summary>
    public int MaxUnlockedMissionId { get; set; } = 1;
}
