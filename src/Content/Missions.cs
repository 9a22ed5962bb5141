/*
 * Describes the missions that can be played, as shared objects that the menu lists and the battle
 * scene is built from.
 */
namespace Redoubt.Content;

/// <summary>The campaign, in its order.</summary>
public static class Missions
{
    public static readonly LevelDesc TestRange = new()
    {
        SceneName = "Test range",
        MissionIdentifier = new(1),
        MissionName = "Test range",
        MainMenuDescription =
            "A dry landing field with one long road. Every gun that the colony builds is proven here first, on real targets.",
        LevelLoadingDescription =
            "The pumps at Ochre Gate water three settlements, and the road to them leads past the old landing field. "
            + "Swarms come down it from the west. Keep the command centre standing.",
        LoadingScreenImage = Planets.OchreHorizon,
    };

    /// <summary>
    /// The menu selects entry 0 at once, so this can't be empty. It must stay below TestRange,
    /// because static fields are filled in textual order.
    /// </summary>
    public static readonly LevelDesc[] All = [TestRange];
}
