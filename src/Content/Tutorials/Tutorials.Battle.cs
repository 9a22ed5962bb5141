/*
 * Adds the lessons that can come up in a battle, each as a snippet object with a database entry
 * and the lines to say. The shared add method turns the lines into a sequence that ends by
 * completing the snippet. When a lesson starts is left to its snippet class; only the mission
 * number is checked here.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player learns when he first meets it, in whichever mission that is.</summary>
public static partial class Tutorials
{
    /// <summary>
    /// Runs for each mission that has tutorials, the first included, after the managers have been
    /// added.
    /// </summary>
    private static void addBattleLessons(SceneObject tutorials, Level level)
    {
        add<OnTowerCanBeUpgradedTutorialSnippet>(tutorials, TacticalDatabase.UpgradingTowers,
            "No enemy is near this tower: a good moment to improve it, as it can't shoot while it is being rebuilt. The first press shows what changes, the second one buys.");
        add<OnCommandCentreCanBeUpgradedTutorialSnippet>(tutorials, TacticalDatabase.CommandCentreUpgrades,
            "Research has paid off: you can upgrade the command centre.");
        // The two minutes are plain text, so a change of the charging time has to be repeated
        // here.
        add<OnTowerSpecialAbilityFirstAvailableTutorialSnippet>(tutorials, TacticalDatabase.SpecialAttacks,
            "This tower has a special attack. It charges for two minutes. Then press it here, and choose a place if it asks for one.");
        // In other missions the snippet isn't even created, so nothing has to check the number
        // later.
        if (level.Number == 3)
            add<NeptuneLevel3TurretsAvailableTutorialSnippet>(tutorials, TacticalDatabase.ThirdTowerLevel,
                "The dock has unloaded better parts. Towers can now reach level 3.");
        if (level.Number == 5)
            add<UranusExperimentalTurretsAvailableTutorialSnippet>(tutorials, TacticalDatabase.ExperimentalTowers,
                "Crates without labels: level 4 is open. Each of these towers can do something that the others can't.");
        add<OnAirDroneFirstUsedTutorialSnippet>(tutorials, TacticalDatabase.AirDrone,
            "Every tower below the drone hits harder. The buttons fire its missiles, send it elsewhere and shield your towers.");
        add<OnBomberFirstUsedTutorialSnippet>(tutorials, TacticalDatabase.BombingRun,
            "Choose a point on the road. The bomber needs a moment: aim ahead.");
        add<OnQuickRepairFirstUsedTutorialSnippet>(tutorials, TacticalDatabase.QuickRepair,
            "The crews mend the command centre five times as fast for a while. Use it early: they can't repair a ruin.");
        // This isn't derived from TowerValues.Targets. If a family gains or loses flyers as
        // targets, the sentence has to change with it.
        add<OnFirstAirUnitSpawnedTutorialSnippet>(tutorials, TacticalDatabase.Flyers,
            "These fly. Machine guns and plasma reach them; fire and shells don't.");
        // Without lines the sequence holds only its completing step: nothing is said, but the
        // entry is still attached to the snippet.
        add<OnFirstEliteUnitSpawnedTutorialSnippet>(tutorials, TacticalDatabase.Elites);
    }
}
