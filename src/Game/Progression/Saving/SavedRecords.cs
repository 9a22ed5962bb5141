using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>All kinds of records that are saved. Each names its file itself.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(AudioSettings))]
[JsonSerializable(typeof(DisplaySettings))]
[JsonSerializable(typeof(MissionData))]
[JsonSerializable(typeof(ExperiencePoints))]
[JsonSerializable(typeof(TechPoints))]
[JsonSerializable(typeof(PurchasesForSerialisation))]
[JsonSerializable(typeof(DiscoveredEnemyUnits))]
[JsonSerializable(typeof(DiscoveredPlayerUnits))]
[JsonSerializable(typeof(DiscoveredTutorialEntries))]
[JsonSerializable(typeof(TutorialProgressionData))]
[JsonSerializable(typeof(MainMenuData))]
[JsonSerializable(typeof(RemoteConfigData))]
internal sealed partial class SavedRecords : JsonSerializerContext;
