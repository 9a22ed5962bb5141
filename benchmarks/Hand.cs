using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>What a player's hand does. Everything takes its time in the game.</summary>
internal static class Hand
{
    public static void wait(int frames)
    {
        for (; frames > 0; frames--) GameRun.runFrame();
    }

    public static void tap(Vector2 pixel, long finger = 0)
    {
        Input.touchBegan(finger, pixel);
        wait(1);
        Input.touchEnded(finger, pixel);
        wait(1);
    }

    public static void press(Key key)
    {
        Input.keyPressed(key);
        wait(1);
        Input.keyReleased(key);
    }

    /// <summary>No finger touches the screen any more.</summary>
    public static void lift()
    {
        for (var finger = Input.MiddleMouseButton; finger < 3; finger++) Input.touchCancelled(finger);
    }

    /// <summary>Where it is seen on the screen.</summary>
    public static Vector2 find(Button button) => button.SceneObject.getComponent<RectTransform>()!.getRectInScreenSpace().Centre;

    public static Vector2 find(Vector3 placeInBattle) => CameraManager.Instance.MainCamera.worldToScreen(placeInBattle).asVector2();

    /// <summary>Selects all units that can be selected, and takes each step that their menus offer, until the battle goes on.</summary>
    public static void followAdvice()
    {
        lift();
        if (InGameUIManager.IfPresent is { IsInGameMenuOpen: true } menu) menu.toggleMainInGameMenu();
        wait(60);
        var selectors = new List<UnitSelector>();
        Scenes.findAll(selectors, includeInactive: false);
        foreach (var selector in selectors)
        {
            if (!selector.exists()) continue;
            tap(find(selector.Position));
            wait(30);
            var steps = new List<ActionButton>();
            Scenes.findAll(steps, includeInactive: false);
            foreach (var step in steps)
                for (var taps = 0; taps < 2 && step.exists(); taps++)
                {
                    if (Time.TimeScale > 0) return;
                    tap(find(step.Button));
                    wait(30);
                }
        }
    }
}
