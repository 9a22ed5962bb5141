using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What is seen behind the interface: each mission's world from its own camera.</summary>
public sealed partial class MainMenuManager
{
    private const int InactiveCameraPriority = 10;
    private const int ActiveCameraPriority = 20;

    /// <summary>The camera has left by then.</summary>
    private const float TimeToHideOldView = 1.2f;

    /// <summary>Beside narrow frames a world may lie behind the interface by so much.</summary>
    private const float LargestOverlap = 1.15f;

    public VirtualCamera defaultVirtualCamera = null!;

    /// <summary>Where on the screen every world fits in.</summary>
    public RectTransform planetFrame = null!;

    /// <summary>Holds all worlds and their cameras, switched off until they are looked at.</summary>
    public SceneObject planetCamerasParent = null!;

    private readonly List<LevelMenuVisualisation> views = [];
    private VirtualCamera? currentActiveVirtualCamera;
    private Routine? delayedActivationRoutine;
    private Vector2 fittedScreen;

    /// <summary>Moves all cameras so near that their worlds fill the frame; the player may give the window another shape.</summary>
    private void positionAllPlanetVirtualCameras()
    {
        fittedScreen = Screen.Size;
        var frame = planetFrame.getRectInScreenSpace();
        var height = MathF.Min(frame.Size.Y, frame.Size.X * LargestOverlap);
        foreach (var view in views)
        {
            var camera = view.VirtualCamera;
            if (!camera.LookAt.exists()) continue;
            var planet = camera.LookAt.SceneObject.getComponent<Planet>()!;
            camera.AimPoint = (frame.Min + frame.Size / 2) / Screen.Size;
            var slope = MathF.Tan(height / Screen.Height * float.DegreesToRadians(camera.FieldOfView / 2));
            var distance = planet.Radius / slope + planet.Radius / 2;
            var centre = planet.Transform.Position;
            camera.Transform.Position = centre + Vector3.Normalize(camera.Transform.Position - centre) * distance;
        }
    }

    private void switchToVirtualCamera(VirtualCamera camera)
    {
        if (currentActiveVirtualCamera != camera) currentActiveVirtualCamera?.Priority = InactiveCameraPriority;
        camera.Priority = ActiveCameraPriority;
        currentActiveVirtualCamera = camera;
    }

    private void show(LevelMenuVisualisation? view)
    {
        view?.SceneObject.Active = true;
        switchToVirtualCamera(view?.VirtualCamera ?? defaultVirtualCamera);
        delayedActivationRoutine?.stop();
        delayedActivationRoutine = startRoutine(hideOthers(view));
    }

    private IEnumerator<Wait?> hideOthers(LevelMenuVisualisation? shown)
    {
        yield return Yielders.getWaitScaled(TimeToHideOldView);
        foreach (var view in views)
            if (view != shown) view.SceneObject.Active = false;
    }
}
