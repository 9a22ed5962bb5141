/*
 * Keeps a flag for each tutorial in a single record, which PersistenceManager stores as JSON with
 * camel-case names. The flags start as false, so one that is missing from the file reads as not
 * complete. Renaming a property therefore makes the game forget that the player finished that
 * tutorial.
 */
namespace Redoubt;

/// <summary>The tutorials that the player has been through. The order of the names is that of the file.</summary>
public sealed class TutorialProgressionData : ISavedRecord
{
    /// <summary>
    /// PersistenceManager builds the path from this name, so under another one the existing
    /// progress would not be found and load would return null.
    /// </summary>
    public static string FileName => "tpr.dat";

    public bool IsMainMenuTutorialComplete { get; set; }

    public bool IsPlutoTutorialComplete { get; set; }

    public bool IsFortificationWallTutorialComplete { get; set; }

    public bool IsAirDroneTutorialComplete { get; set; }

    public bool IsBomberTutorialComplete { get; set; }

    public bool IsNeptuneLevel3TurretsUnlockedTutorialComplete { get; set; }

    public bool IsUranusExperimentalTurretsUnlockedTutorialComplete { get; set; }

    public bool IsQuickRepairTutorialComplete { get; set; }

    public bool IsTowerSpecialAbilityUsageTutorialComplete { get; set; }

    public bool IsTowerUpgradeTutorialComplete { get; set; }

    public bool IsTowerAiTutorialComplete { get; set; }

    public bool IsEliteEnemyTutorialComplete { get; set; }

    public bool IsAirUnitEnemyTutorialComplete { get; set; }

    public bool IsEarlyWaveCallTutorialComplete { get; set; }

    public bool IsCommandCentreLevel2ExperienceUnlockTutorialComplete { get; set; }

    public bool IsAirDroneExperienceUnlockTutorialComplete { get; set; }

    public bool IsCommandCentreUpgradeTutorialComplete { get; set; }

    public bool IsFirstPleaseRateOurGameTutorialComplete { get; set; }

    public bool IsSecondPleaseRateOurGameTutorialComplete { get; set; }
}
