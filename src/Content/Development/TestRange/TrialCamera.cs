using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Lets a developer look around on the test range: drag to move, wheel to zoom, 1 to 4 for the speed.
/// </summary>
internal sealed class TrialCamera : CompRefEnhancedBehaviour
{
    private const float ZoomPerNotch = 1.15f;
    private const float SmallestHeight = 5;
    private const float Friction = 5;
    private const float ZoomSpeed = 16;

    private Camera camera = null!;
    private Transform? ears;
    private Vector2 speed;
    private Vector2 zoomedAt;

    /// <summary>0 while the view keeps its size.</summary>
    private float wantedSize;

    /// <summary>What there is to see, in units around the middle of the world.</summary>
    public Vector2 FieldSize { get; set; }

    /// <summary>The middle of the first view.</summary>
    public Vector2 StartPlace { get; set; }

    /// <summary>How much of the field is seen then, from top to bottom.</summary>
    public float StartHeight { get; set; } = 12;

    private float LargestSize => MathF.Min(FieldSize.Y, FieldSize.X / Screen.AspectRatio) / 2;

    protected override void onCreated()
    {
        base.onCreated();
        camera = GlobalManagerRegistry.getManager<CameraManager>()!.MainCamera;
        camera.OrthographicSize = StartHeight / 2;
        move(StartPlace);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        ears = Scenes.findFirst<AudioListener>(includeInactive: true)?.Transform;
    }

    protected override void onFrame()
    {
        readKeys();
        zoom();
        pan();
        keepInside();
        if (ears.exists()) ears.Position = GlobalManagerRegistry.getManager<AudioManager>()!.getCameraAudioProxyPosition(
            camera.Transform.Position, camera.Transform.Forward, camera.OrthographicSize / LargestSize);
    }

    private void readKeys()
    {
        // The loading screen still lies over the level, and its clock must not run yet.
        if (!SceneManager.IsStarted) return;
        for (var key = 0; key < 4; key++)
            if (Input.wasPressed(Key.Digit1 + key) && !SceneManager.IsPaused) SceneManager.fastForwardTime(key + 1);
    }

    /// <summary>Glides to the new size; what lies under the pointer stays there.</summary>
    private void zoom()
    {
        if (Input.Wheel != 0 && Input.MousePosition is { } pointer)
        {
            if (wantedSize == 0) wantedSize = camera.OrthographicSize;
            var notches = Input.Wheel * 10;
            // In a window that is extremely wide the largest size is below the smallest.
            wantedSize = MathF.Min(MathF.Max(wantedSize * MathF.Pow(ZoomPerNotch, -notches), SmallestHeight / 2), LargestSize);
            zoomedAt = pointer;
        }

        if (wantedSize == 0) return;
        var before = toWorld(zoomedAt);
        var ratio = wantedSize / camera.OrthographicSize;
        var isThere = MathF.Abs(ratio - 1) < 0.001f;
        camera.OrthographicSize = isThere
            ? wantedSize : camera.OrthographicSize * MathF.Pow(ratio, 1 - MathF.Exp(-ZoomSpeed * Time.RealDeltaTime));
        if (isThere) wantedSize = 0;
        move(before - toWorld(zoomedAt));
    }

    private void pan()
    {
        var seconds = Time.RealDeltaTime;
        if (seconds <= 0) return;
        if (Input.Fingers is [{ BeganOverInterface: false } finger, ..])
        {
            var way = finger.Movement * (-2 * camera.OrthographicSize / Screen.Height);
            move(way);
            speed = Vector2.Lerp(speed, way / seconds, 0.4f);
            return;
        }

        if (speed.LengthSquared() < 0.001f) return;
        move(speed * seconds);
        speed *= MathF.Exp(-Friction * seconds);
    }

    private void keepInside()
    {
        camera.OrthographicSize = MathF.Min(camera.OrthographicSize, LargestSize);
        var room = Vector2.Max(Vector2.Zero, FieldSize / 2 - new Vector2(Screen.AspectRatio, 1) * camera.OrthographicSize);
        var place = camera.Transform.Position;
        camera.Transform.Position = new(Vector2.Clamp(new(place.X, place.Y), -room, room), place.Z);
    }

    private void move(Vector2 way) => camera.Transform.Position += new Vector3(way, 0);

    private Vector2 toWorld(Vector2 pixels)
    {
        var place = camera.Transform.Position;
        return new Vector2(place.X, place.Y) + (pixels - Screen.Size / 2) * (2 * camera.OrthographicSize / Screen.Height);
    }
}
