using Redoubt.Engine;

namespace Redoubt;

/// <summary>The first screen.</summary>
public sealed partial class StartMenuManager : SingletonManager
{
    private const float FadeTime = 0.5f;

    /// <summary>The player reads or thinks: few frames are enough.</summary>
    private const int FrameRate = 30;

    [InjectManager(Required = false)] private DeviceManager? deviceManager;
    private bool isLeaving;

    /// <summary>Holds the whole screen.</summary>
    public CanvasGroup MasterGroup { get; set; } = null!;

    public void loadMainMenu()
    {
        if (isLeaving) return;
        isLeaving = true;
        fade(MasterGroup, FadeTime, 0, onComplete: () => Scenes.load(SceneLoader.MAIN_MENU_SCENE));
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        deviceManager?.TargetFrameRate = FrameRate;
    }
}
