using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Shows on the screen where and when the next wave comes: as near to its entrance as the screen and the other parts of the
/// interface allow.
/// </summary>
public sealed class NextEnemyWaveVisualisationController : CompRefEnhancedBehaviour
{
    /// <summary>World units a second, so that it glides around corners.</summary>
    private const float MaxSpeed = 30;

    /// <summary>Fills while the time runs out.</summary>
    public Image? remainingTimeVisualisation;

    /// <summary>Turned so that its lower side faces the way of the enemies.</summary>
    public RectTransform rotationParent = null!;

    public TemplateDesc<TextAwardVisualisationController> callWaveEarlyCreditBonusVisualisationTemplate = new();

    private readonly CornerAvoidance corners = new();
    private RectTransform rectangle = null!;
    private CanvasGroup group = null!;
    private WaveStartPositionVisualisationHelper? startPosition;
    private float initialRemainingTimeUntilWave;
    private Vector2 fittedScreen;

    /// <summary>Out of the way for a while, also when it is displayed anew.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>None before the first wave, which waits for the player.</summary>
    public bool HasCountdown => initialRemainingTimeUntilWave is > 0 and < float.MaxValue;

    /// <summary>Who comes where it stands. None for somebody who is still open.</summary>
    public List<Template?> AnnouncedEnemies { get; } = [];

    /// <summary>From its lower side up, as it is turned now.</summary>
    public Vector2 WayOfEnemies { get; private set; }

    /// <param name="timeUntilNextWave">Seconds; the largest number for no countdown.</param>
    public void display(WaveStartPositionVisualisationHelper startPosition, float timeUntilNextWave)
    {
        this.startPosition = startPosition;
        initialRemainingTimeUntilWave = timeUntilNextWave;
        if (InGameUIManager.IfPresent is { IsWaveStartVisualisationHidden: false }) SceneObject.Active = true;
        remainingTimeVisualisation?.FillAmount = 0;
        LocalScale = Vector3.One;
        place(float.MaxValue);
        show(!IsHidden);
    }

    public void hide() => show(false);

    public void unHide() => show(true);

    public void stopDisplaying() => SceneObject.Active = false;

    public void displayEarlyCallBonusVisualisation(int creditBonus)
    {
        if (creditBonus <= 0) return;
        ResourceManager.Instance.loadInstance(callWaveEarlyCreditBonusVisualisationTemplate, Position)
            ?.displayAwardAddedVisualisation($"+${creditBonus}");
    }

    protected override void onCreated()
    {
        base.onCreated();
        rectangle = getRequiredComponent<RectTransform>();
        group = getRequiredComponent<CanvasGroup>();
    }

    protected override void onAfterFrame()
    {
        if (startPosition is null) return;
        if (HasCountdown)
            remainingTimeVisualisation?.FillAmount = 1 - EnemyWaveSpawnManager.Instance.ScheduledTimeUntilNextWave / initialRemainingTimeUntilWave;
        // In a window of another size it may be far outside, also while the battle stands still.
        place(fittedScreen == Screen.Size ? MaxSpeed * TimeManager.DeltaTime : float.MaxValue);
    }

    private void show(bool isShown)
    {
        IsHidden = !isShown;
        (group.Alpha, group.Interactable, group.BlocksTouches) = (isShown ? 1 : 0, isShown, isShown);
    }

    private void place(float farthestMove)
    {
        fittedScreen = Screen.Size;
        var inView = CameraManager.Instance.getWorldSpacePositionToFitRectTransformInFrustum(startPosition!.Position, rectangle).asVector2();
        var halfSize = rectangle.getAxisAlignedBoundingRectInWorldSpace().Size / 2;
        var target = corners.avoid(inView, halfSize, CameraManager.Instance.getCameraWorldSpaceRect().Centre, InGameUIManager.Instance.RectTransformDescsToAvoid);
        var way = target - Position2D;
        Position2D = way.Length() <= farthestMove ? target : Position2D + Vector2.Normalize(way) * farthestMove;

        var aim = (startPosition.LookAtPosition - Position).asVector2();
        if (aim == Vector2.Zero) return;
        WayOfEnemies = Vector2.Normalize(aim);
        rotationParent.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(aim.X, -aim.Y));
    }
}
