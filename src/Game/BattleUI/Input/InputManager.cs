using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Turns fingers, wheel and keys into what the battle understands: drags, pinches, and taps on units and places.</summary>
public sealed partial class InputManager : SingletonManager
{
    private readonly Action<Finger> onTapAction;
    private readonly Action<Finger> onFingerUpAction;

    public InputManager() => (onTapAction, onFingerUpAction) = (onTapInput, onFingerUp);

    /// <summary>Called with the pixels that the finger has moved in this frame.</summary>
    public Callback<Vector2> OnSingleFingerDrag { get; } = new();

    public Callback OnSingleFingerDragStart { get; } = new();

    public Callback OnSingleFingerDragEnd { get; } = new();

    /// <summary>A developer wants to see the battle without its interface, or with it again.</summary>
    public Callback OnToggleUI { get; } = new();

    /// <summary>Off while a tutorial allows only what it asks for: units are then selected by force alone.</summary>
    public bool AreInGameButtonsEnabled { get; set; } = true;

    /// <summary>The player may call a wave before its time.</summary>
    public bool IsEarlyWaveCallEnabled { get; set; } = true;

    /// <summary>One finger moves the view, or rests too long for a tap.</summary>
    public bool IsSingleFingerDragging
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            (value ? OnSingleFingerDragStart : OnSingleFingerDragEnd).invoke();
        }
    }

    /// <summary>One notch away from the player is 0.1.</summary>
    public float MouseScrollWheelDelta => Input.Wheel;

    /// <summary>How many pixels two fingers have come nearer to each other in this frame; none unless there are just two.</summary>
    public float? FingerSeparationDelta => tryGetPinch(out var one, out var other)
        ? Vector2.Distance(one.Position - one.Movement, other.Position - other.Movement) - Vector2.Distance(one.Position, other.Position)
        : null;

    /// <summary>What a zoom keeps in its place: between two fingers, else below the pointer.</summary>
    public Vector2 ZoomCentre => tryGetPinch(out var one, out var other)
        ? (one.Position + other.Position) / 2
        : Input.MousePosition ?? Screen.Size / 2;

    protected override void onEnabled()
    {
        Input.FingerTapped += onTapAction;
        Input.FingerEnded += onFingerUpAction;
    }

    protected override void onDisabled()
    {
        Input.FingerTapped -= onTapAction;
        Input.FingerEnded -= onFingerUpAction;
        IsSingleFingerDragging = false;
    }

    protected override void onFrame()
    {
        trackDrag();
        readKeys();
    }

    private void trackDrag()
    {
        // What begins on a button or a panel is meant for that.
        if (Input.Fingers is not [{ BeganOverInterface: false } finger]) return;
        if (finger.IsShortAndStill) return;
        IsSingleFingerDragging = true;
        if (finger.Movement != Vector2.Zero) OnSingleFingerDrag.invoke(finger.Movement);
    }

    private void onFingerUp(Finger finger) => IsSingleFingerDragging = false;

    private void readKeys()
    {
        if (SceneManager.IfPresent is not { IsStarted: true, IsPaused: false }) return;
        if (Input.wasPressed(Key.N)) callNextWave();
        if (Log.IsDevelopment && Input.wasPressed(Key.U)) OnToggleUI.invoke();
    }

    /// <summary>As the signs at the entrances do, which are there only while a wave waits.</summary>
    private void callNextWave()
    {
        if (!IsEarlyWaveCallEnabled || !AreInGameButtonsEnabled || EnemyWaveSpawnManager.IfPresent is not { } waves) return;
        if (waves.CurrentWaveNumber > 0 && waves.ScheduledTimeUntilNextWave <= 0) return;
        if (waves.tryCallNextWave() is { } credits) waves.displayEarlyCallBonus(credits);
    }

    private static bool tryGetPinch(out Finger one, out Finger other)
    {
        var isPinch = Input.Fingers is [{ BeganOverInterface: false }, { BeganOverInterface: false }];
        (one, other) = isPinch ? (Input.Fingers[0], Input.Fingers[1]) : (null!, null!);
        return isPinch;
    }
}
