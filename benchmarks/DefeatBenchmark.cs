/*
 * Plays 400 short battles in one game, brings the command centre down in each and counts how often
 * the results then appear. run wipes the progress and picks a mission; lose lets the battle run
 * for a random time, gives some random orders through disturb, deals the deadly damage and waits
 * for the debrief. One Random goes through all of them, so an extra draw anywhere changes the
 * battles after it.
 */
using System.Diagnostics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Command centres fall at any moment, whatever lesson, menu or attack is under way: each time the player must see his results.</summary>
internal static class DefeatBenchmark
{
    private const int Battles = 400;

    /// <summary>Seconds of play before the loss.</summary>
    private const int LongestBattle = 240, ShortestBattles = 12;

    private const float LongestWayToResults = 60;

    private static readonly List<Button> buttons = [];

    public static void run()
    {
        Tutorials.AreShown = true;
        GameRun.start();
        var chance = new Random(GameRun.Seed);
        var clock = Stopwatch.StartNew();
        var arrivals = 0;
        for (var battle = 0; battle < Battles; battle++)
        {
            // Half of the players are new, so that they meet every lesson.
            var mission = chance.Next(2) == 0 ? Levels.KarstLanding : Levels.Campaign[chance.Next(Levels.Campaign.Count)];
            GameRun.goToMainMenu();
            // Has to come before prepareProgress, whose work it would otherwise wipe, and in each
            // round, so that no battle inherits progress from the last.
            PersistenceManager.deleteAll();
            Bots.prepareProgress(mission.Name);
            if (GameRun.goToMission(mission) && lose(chance)) arrivals++;
        }

        Console.WriteLine($"defeats: {arrivals} of {Battles} reached their results, {GameRun.Seconds / 60:0} minutes in {clock.Elapsed.TotalMinutes:0.0}, {Log.ErrorCount} errors");
        GameRun.end();
    }

    private static bool lose(Random chance)
    {
        if (chance.Next(4) > 0) Bots.join(chance.Next(2) == 0 ? "wide" : "whole");
        // Some are rich enough for special attacks.
        if (chance.Next(3) == 0) ScoreManager.Instance.Credits = 10_000;
        var level = SceneManager.Instance;
        // The inner draw picks the limit: one battle in three ends within 12 seconds, the others
        // within 240. Next leaves out the limit itself, so 0 is possible and 12 is not.
        var end = GameRun.Seconds + chance.Next(chance.Next(3) == 0 ? ShortestBattles : LongestBattle);
        while (GameRun.Seconds < end && !level.IsBattleOver) GameRun.runFrame();
        var deeds = "";
        for (var i = chance.Next(4); i > 0; i--) deeds += $" {disturb(chance)}";
        if (!GameRun.awaitCommandCentre(level)) return false;
        var wave = EnemyWaveSpawnManager.Instance.CurrentWaveNumber;
        // The battle may have been lost already, during the play or the deeds.
        if (!level.IsBattleOver) level.UnitToProtect!.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: false);
        var debrief = InGameUIManager.Instance.MissionDebrief!;
        return GameRun.reach($"the results in wave {wave} after [{deeds} ]", () =>
        {
            // Orders go on while the results are on their way, at about one check in twenty.
            if (chance.Next(20) == 0) disturb(chance);
            return debrief.IsComplete;
        }, LongestWayToResults);
    }

    private static string disturb(Random chance)
    {
        // Each numbered case has one chance in five, the click on a button two.
        switch (chance.Next(5))
        {
            case 0:
                InGameUIManager.Instance.toggleMainInGameMenu();
                return "menu";
            case 1:
                var waves = EnemyWaveSpawnManager.Instance;
                if (!SceneManager.Instance.IsBattleOver) waves.tryCallNextWave();
                return "wave";
            case 2:
                for (var frames = chance.Next(200); frames > 0; frames--) GameRun.runFrame();
                return "wait";
            default:
                // Abilities, speed, steps of menus, lines of lessons.
                buttons.Clear();
                Scenes.findAll(buttons, includeInactive: false);
                // Restart and exit are left out because they would leave the battle whose results
                // are awaited.
                buttons.RemoveAll(button => !button.IsInteractable || button.SceneObject.getComponent<RestartLevelButton>() is not null
                    || button.SceneObject.getComponent<ExitToMainMenuButton>() is not null);
                if (buttons.Count == 0) return "nothing";
                var button = buttons[chance.Next(buttons.Count)];
                button.click();
                return button.SceneObject.Name;
        }
    }
}
