/*
 * Gives derived battle view tests a camera rig and an input object to work on. Both holders start
 * inactive so that their components can be added and configured first; the constructor then
 * activates them together, runs frames and turns the camera controls on. Derived tests act through
 * the properties or by tapping a world position.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

/// <summary>A camera over a field of 40 × 22 units, and the player's hands.</summary>
public abstract class BattleViewTest : GameTest
{
    protected BattleViewTest()
    {
        var hands = new SceneObject("Input", active: false);
        Hands = hands.add<InputManager>();
        var holder = new SceneObject("Camera", active: false);
        holder.Transform.Position = new(0, 0, -50);
        Camera = holder.add<Camera>();
        Limits = holder.add<OrthographicCameraConstraints>(limits => limits.constrainingArea = new(-20, -11, 40, 22));
        View = holder.add<PlayerOrthographicCameraController>();
        CameraManager = holder.add<CameraManager>(manager => manager.FadeInOnStart = false);
        holder.Active = hands.Active = true;
        runFrames();
        CameraManager.enableCameraControls(true);
        runFrames();
    }

    protected InputManager Hands { get; }

    protected Camera Camera { get; }

    protected OrthographicCameraConstraints Limits { get; }

    protected PlayerOrthographicCameraController View { get; }

    protected CameraManager CameraManager { get; }

    /// <summary>
    /// The touch begins and ends on the same pixel before a frame runs, so it cannot turn into a
    /// drag.
    /// </summary>
    protected void tap(Vector3 place)
    {
        var pixel = Camera.worldToScreen(place).asVector2();
        Input.touchBegan(1, pixel);
        Input.touchEnded(1, pixel);
        runFrames();
    }
}
