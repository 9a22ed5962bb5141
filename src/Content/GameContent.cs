/*
 * Registers the game's content in one pass: layers, templates, style tags and scenes first, then
 * the level data is read for the last mission, and at the end the gallery's sections are named
 * together with what builds them.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes everything that designers have written known to the game.</summary>
public static class GameContent
{
    public static string FirstScene => Splash.SceneName;

    /// <summary>For a game that is seen: begins with what the first menu would have to wait for.</summary>
    public static void prepareInterface() => Grime.prepare();

    public static void define()
    {
        // Stands before the templates because their builders use layers, as Gallery/Ripper does
        // with enemyUnit.
        GlobalLayers.define();
        Template.defineAll(typeof(GameContent).Assembly);
        Style.defineTags();
        GameScenes.define();
        // Takes the entry at the end of the campaign, not the highest number; an empty campaign
        // would throw here.
        SceneManager.LastMissionId = Levels.Campaign[^1].Number;
        // Faults are only logged, so the definitions below still run.
        if (Log.IsDevelopment)
            foreach (var fault in LevelCheck.findFaults(Levels.All, Enemies.All)) Log.error(fault);
        GalleryMenu.define("Drawing", DrawingSection.build);
        // InterfaceSection.build takes a box to fill, so camera and canvas are made here first.
        GalleryMenu.define("Interface", () =>
        {
            new SceneObject("Camera").add<Camera>(camera => camera.Background = Colour.parse("#141A1F"));
            var canvas = Style.addCanvas("Interface").SceneObject;
            InterfaceSection.build(canvas.addBox("Section", 24, 6, InterfaceSection.Width, InterfaceSection.Height));
            var frames = canvas.addText("", Lettering.SmallSentence, 1696, 1048, 200, 24, Palette.Grey, TextAlign.Right);
            frames.SceneObject.add<FPSCounter>();
        });
        GalleryMenu.define("Sound", SoundSection.build);
        GalleryMenu.define("Unit", UnitSection.build);
        GalleryMenu.define("Tower", TowerSection.build);
        GalleryMenu.define("Enemy", EnemySection.build);
        GalleryMenu.define("Particle", ParticleSection.build);
        GalleryMenu.define("Effect", EffectSection.build);
        Scenes.define("Empty", () => new SceneObject("Camera").add<Camera>());
    }
}
