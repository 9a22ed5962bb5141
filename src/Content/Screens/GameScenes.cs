using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All scenes of the game by their names.</summary>
internal static class GameScenes
{
    public static void define()
    {
        Scenes.define(Splash.SceneName, Splash.build);
        Scenes.define(SceneLoader.START_MENU_SCENE, StartMenu.build);
        Scenes.define(SceneLoader.MAIN_MENU_SCENE, MainMenu.build);
        Scenes.define(SceneLoader.END_CREDITS_SCENE, EndCredits.build);
        Scenes.define(SceneLoader.LEVEL_LOADING_SCENE, LoadingScreen.build);
        // Shown for a frame or two on the way out of a level.
        Scenes.define(SceneLoader.MAIN_MENU_LOAD_SCENE, () => new SceneObject("Camera").add<Camera>());
        foreach (var level in Levels.All) Scenes.define(level.Name, () => BattleScene.build(level));
    }
}
