using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>All kinds of records that are saved.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(MissionData))]
[JsonSerializable(typeof(AudioSettings))]
[JsonSerializable(typeof(DisplaySettings))]
internal sealed partial class SavedRecords : JsonSerializerContext;
