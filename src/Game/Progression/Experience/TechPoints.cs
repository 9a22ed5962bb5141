using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>What the player can still spend on research.</summary>
public sealed class TechPoints : ISavedRecord
{
    public static string FileName => "tp.dat";

    [JsonRequired]
    public int Number { get; set; }
}
