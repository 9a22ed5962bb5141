using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The panel that unfolds over the paused battle. It shows either its own buttons or the tactical database.</summary>
public sealed partial class InGameMenu : CompRefEnhancedBehaviour
{
    private const float TimeToTransitionMenu = 0.2f;

    private Tween gameMenuScaleTween;
    private Tween fadeTween;
    private bool wasCameraControlEnabled;

    /// <summary>The way back from the database leads straight into the battle.</summary>
    private bool wasTacticalDatabaseDirectlyOpened;

    /// <summary>The part that unfolds.</summary>
    public RectTransform Panel { get; set; } = null!;

    /// <summary>All of it, with what dims the battle.</summary>
    public CanvasGroup Group { get; set; } = null!;

    /// <summary>The menu's own buttons.</summary>
    public SceneObject InGameMenuParent { get; set; } = null!;

    public InGameTacticalDatabaseMenuController TacticalDatabase { get; set; } = null!;

    /// <param name="entry">To open the database on it at once.</param>
    public void display(TacticalDatabaseInfo? entry)
    {
        if (!SceneObject.Active)
        {
            SceneObject.Active = true;
            Group.Alpha = 0;
            Panel.Transform.LocalScale = new(1, 0, 1);
        }

        wasTacticalDatabaseDirectlyOpened = entry is not null;
        if (entry is null) showOwnButtons();
        else displayTacticalDatabase(entry);
        wasCameraControlEnabled = CameraManager.Instance.PlayerOrthographicCameraController is { IsCameraControlEnabled: true };
        CameraManager.Instance.enableCameraControls(false);
        unfold(1).onComplete(static () => DeviceManager.IfPresent?.startLowPowerMode());
    }

    public void hide(Action onHidden)
    {
        DeviceManager.IfPresent?.startGameMode();
        if (wasCameraControlEnabled) CameraManager.Instance.enableCameraControls(true);
        unfold(0).onComplete(() =>
        {
            SceneObject.Active = false;
            onHidden();
        });
    }

    public void displayTacticalDatabase(TacticalDatabaseInfo? entry)
    {
        InGameMenuParent.Active = false;
        TacticalDatabase.displayTacticalDatabase(entry);
    }

    /// <summary>One step: from the database to where the player came from, from the menu into the battle.</summary>
    public void goBack()
    {
        if (InGameMenuParent.Active || wasTacticalDatabaseDirectlyOpened) InGameUIManager.Instance.hideInGameMenu();
        else showOwnButtons();
    }

    private void showOwnButtons()
    {
        InGameMenuParent.Active = true;
        TacticalDatabase.hideTacticalDatabase();
    }

    private Tween unfold(float height)
    {
        fadeTween.kill();
        fadeTween = Group.fadeTo(height, TimeToTransitionMenu).inRealTime();
        gameMenuScaleTween.kill();
        return gameMenuScaleTween = Panel.Transform.scaleTo(new Vector3(1, height, 1), TimeToTransitionMenu).inRealTime();
    }
}
