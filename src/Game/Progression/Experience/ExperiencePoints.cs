using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>All points that the player has ever scored.</summary>
public sealed class ExperiencePoints : ISavedRecord
{
    public static string FileName => "xp.dat";

    [JsonRequired]
    public int Number { get; set; }
}
