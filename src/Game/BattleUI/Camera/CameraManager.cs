using Redoubt.Engine;

namespace Redoubt;

/// <summary>The scene's camera, and what covers its picture while scenes change.</summary>
public sealed partial class CameraManager : SingletonManager
{
    /// <summary>Real seconds of every fade.</summary>
    private const float FadeTime = 0.5f;

    private AudioListener? audioListener;
    private SimpleAnimationController? fullScreenNoise;
    private Tween fadeIn;
    private bool isSceneEnding;

    public Camera MainCamera { get; private set; } = null!;

    /// <summary>None where the player can't move the view.</summary>
    public PlayerOrthographicCameraController? PlayerOrthographicCameraController { get; private set; }

    /// <summary>What the first view shows; the middle of the world if not given.</summary>
    public CameraAnchor? SceneStartCameraAnchor { get; set; }

    /// <summary>The colour from which the scene appears.</summary>
    public Colour StartColour { get; set; } = Colour.Clear;

    public bool FadeInOnStart { get; set; } = true;

    public float FadeDelay { get; set; } = 0.5f;

    public void enableCamera()
    {
        MainCamera.Enabled = true;
        if (audioListener.exists()) audioListener.SceneObject.Active = true;
    }

    public void disableCamera() => MainCamera.Enabled = false;

    /// <summary>Lets the player move the view; does nothing in a level without such a control.</summary>
    public void enableCameraControls(bool enable)
    {
        if (!PlayerOrthographicCameraController.exists()) return;
        if (enable) PlayerOrthographicCameraController.enableCameraController();
        else PlayerOrthographicCameraController.disableCameraController();
    }

    /// <summary>How a battle appears.</summary>
    public void startInGameCamera()
    {
        fadeSceneIn(0);
        playFullScreenAnimatedNoiseEffect(null);
    }

    /// <summary>A moment of bad reception.</summary>
    public void playFullScreenAnimatedNoiseEffect(Action? onComplete)
    {
        if (fullScreenNoise is { } noise) noise.play(onComplete);
        else onComplete?.Invoke();
    }

    /// <summary>Does nothing once the scene fades out: a player may leave while a battle still appears.</summary>
    public void fadeSceneIn(float delay)
    {
        if (isSceneEnding) return;
        MainCamera.Fade = StartColour;
        fadeIn = fade(0, delay);
    }

    /// <summary>The picture stays covered: another scene follows.</summary>
    public void fadeSceneOut(float delay, Action? onComplete = null)
    {
        isSceneEnding = true;
        fadeIn.kill();
        MainCamera.Fade = StartColour.withAlpha(0);
        fade(1, delay).onComplete(onComplete);
    }

    protected override void onCreated()
    {
        base.onCreated();
        MainCamera = SceneObject.getComponentInChildren<Camera>(includeInactive: true)!;
        audioListener = SceneObject.getComponentInChildren<AudioListener>(includeInactive: true);
        fullScreenNoise = SceneObject.getComponentInChildren<SimpleAnimationController>(includeInactive: true);
        PlayerOrthographicCameraController = MainCamera.getComponent<PlayerOrthographicCameraController>();
        // The loading screen still covers the level.
        if (GlobalManagerRegistry.isManagerRegistered<LevelTransitionManager>()) disableCamera();
        enableCameraControls(false);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (FadeInOnStart) fadeSceneIn(FadeDelay);
        var constraints = SceneObject.getComponentInChildren<OrthographicCameraConstraints>(includeInactive: false);
        if (constraints is { IsInitialised: false })
            constraints.OnInitialOrthographicSizeHasBeenSetCallback.add(onInitialOrthographicSizeHasBeenSet);
        else onInitialOrthographicSizeHasBeenSet();
    }

    private void onInitialOrthographicSizeHasBeenSet()
    {
        if (SceneStartCameraAnchor is not { } anchor || !PlayerOrthographicCameraController.exists()) return;
        var seen = MainCamera.viewportToWorld(new(anchor.CameraAnchorViewportPosition, 0));
        PlayerOrthographicCameraController.moveWithinLimits((anchor.SceneAnchorPosition - seen).asVector2());
    }

    private Tween fade(float alpha, float delay) => Tweens
        .to(MainCamera, static camera => camera.Fade.A, static (camera, value) =>
            camera.Fade = camera.Fade.withAlpha(value), alpha, FadeTime)
        .withDelay(delay)
        .inRealTime();
}
