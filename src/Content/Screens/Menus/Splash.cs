/*
 * Builds the splash scene: the permanent managers first, then an eclipsed world, then a canvas
 * with the name and a short film. SplashScreenManager receives the scene to load next and the
 * CanvasGroup of the whole screen. The curtain is added last, because it has to lie over
 * everything else on the canvas.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The first thing that is seen.</summary>
internal static class Splash
{
    public const string SceneName = "Splash";

    public static void build()
    {
        SceneParts.addPermanentManagers();
        addEclipse();
        var screen = Style.addCanvas("Splash").SceneObject;
        var group = screen.add<CanvasGroup>();
        var column = screen.addColumn(0, 30, 0.5f).at(Place.Middle);
        column.addIcon(Icons.CommandCentre, 0, 0, 130, Palette.Amber);
        column.addText("REDOUBT", Lettering.GameName).SceneObject.add<FadeableText>();
        // The name starts at 0.3, while the curtain, which takes 0.6, is still fading, and is
        // complete at 1.0.
        column.add<FadeInFadeablesOnStart>(name => (name.fadeDelay, name.fadeTime) = (0.3f, 0.7f));
        column.addSignal();
        screen.add<SplashScreenManager>(splash => (splash.nextLevel, splash.splashScreenImage) = (SceneLoader.START_MENU_SCENE, group));
        screen.addCurtain();
    }

    /// <summary>Somebody out there is calling.</summary>
    private static void addSignal(this SceneObject column)
    {
        const int foundAt = 24;
        var film = column.addBox("Signal", 0, 0, 480, 72);
        // Additive blending lets black parts of the film leave the background as it is.
        film.add<RawImage>(screen => screen.Material = new(Shader.Sprite, "Signal") { Blend = BlendMode.Additive });
        film.add<VideoPlayer>(player => player.File = "assets/films/signal.webp");
        film.add<VideoController>(call => call.introFrames = foundAt);
    }

    /// <summary>The first world, with its sun behind it.</summary>
    private static void addEclipse()
    {
        var space = Space.addSpace();
        var planet = space.addPlanet(Levels.Campaign[0], default);
        // The camera stands at negative Z and the sun at positive Z, so the lit side faces away
        // and a rim remains.
        planet.ToSun = Vector3.Normalize(new(-0.1f, 0.3f, 0.9f));
        space.addCamera(new(0, 0, -5.4f), planet.Transform);
    }
}
