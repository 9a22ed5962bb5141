/*
 * Translates window events into calls on Input, one event for each call of handle; types without a
 * case are ignored. Mouse buttons and fingers share the touch calls and differ by id. Positions
 * are turned into real pixels from the lower left corner, with the pixel density and screen size
 * known at that moment.
 */
using System.Numerics;
using SDL;

namespace Redoubt.Engine;

/// <summary>Tells <see cref="Input"/> what the window system reports.</summary>
public sealed class WindowInput(Window window)
{
    public void handle(in SDL_Event report)
    {
        switch (report.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.mouseMoved(fromWindow(report.motion.x, report.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.mouseLeft();
                break;
            // Other buttons give null, which fails the pattern, so they do nothing.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when button(report.button) is { } pressed:
                Input.touchBegan(pressed, fromWindow(report.button.x, report.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when button(report.button) is { } released:
                Input.touchEnded(released, fromWindow(report.button.x, report.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.wheelTurned(report.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Input.touchBegan(finger(report.tfinger), fromFraction(report.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Input.touchMoved(finger(report.tfinger), fromFraction(report.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Input.touchEnded(finger(report.tfinger), fromFraction(report.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.touchCancelled(finger(report.tfinger));
                break;
            // The cast needs Key to number its keys as SDL's scancodes do.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !report.key.repeat:
                Input.keyPressed((Key)report.key.scancode);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.keyReleased((Key)report.key.scancode);
                break;
            // The release of a held key may not reach this window any more, and the key would stay
            // down.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Input.releaseAll();
                break;
        }
    }

    private static long? button(in SDL_MouseButtonEvent report) => (SDLButton)report.button switch
    {
        SDLButton.SDL_BUTTON_LEFT => Input.LeftMouseButton,
        SDLButton.SDL_BUTTON_RIGHT => Input.RightMouseButton,
        SDLButton.SDL_BUTTON_MIDDLE => Input.MiddleMouseButton,
        _ => null,
    };

    // Negative ids belong to the mouse.
    private static long finger(in SDL_TouchFingerEvent report) => (long)report.fingerID & long.MaxValue;

    /// <summary>
    /// Fractions count from the upper left corner: (0.25, 0.25) on 1920 × 1080 becomes (480, 810).
    /// </summary>
    private static Vector2 fromFraction(in SDL_TouchFingerEvent report) => new Vector2(report.x, 1 - report.y) * Screen.Size;

    /// <summary>
    /// At density 2 and height 1080, (100, 40) becomes (200, 1000).
    /// </summary>
    private Vector2 fromWindow(float x, float y) => new(x * window.PixelDensity, Screen.Height - y * window.PixelDensity);
}
