using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Players made of code. They try what a mission is like to play.</summary>
public static class Bots
{
    /// <summary>Plays by the interface alone; all others by the plan of their name.</summary>
    private const string Taps = "taps";

    public static IReadOnlyList<string> Names => field ??= [.. BuildingPlan.All.Select(plan => plan.Name), Taps];

    public static bool canPlay(string scene) => findMission(scene) is not null;

    /// <summary>Saves what a player has reached when he first gets to the mission.</summary>
    public static void prepareProgress(string scene) => Progress.saveFor(findMission(scene)!);

    /// <summary>Takes over the running mission.</summary>
    public static MissionReport join(string name)
    {
        var bot = new SceneObject("Bot");
        if (name == Taps)
            bot.add<TappingPlayer>();
        else
            bot.add<PlanningPlayer>(player =>
            {
                player.Level = findMission(Scenes.Active.Name)!;
                player.Plan = BuildingPlan.All.Single(plan => plan.Name == name);
            });
        if (BuildingPlan.All.Any(plan => plan.Name == name && plan.UsesReserve)) bot.add<Reserve>();
        return bot.add<MissionReport>(report => report.Player = name);
    }

    private static Level? findMission(string scene) => Levels.All.FirstOrDefault(level => level.Name == scene && level.Waves.Length > 0);
}
