using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The arrow at the edge of the screen that points to an enemy beyond it. It registers with the <see cref="EnemyUnitManager"/>
/// while its enemy is out of view, which shows it and keeps it in its place.
/// </summary>
public sealed class OffScreenUnitTracker : CompRefEnhancedBehaviour
{
    private const float FadeTime = 0.1f;

    /// <summary>Pixels of a screen 1080 high, at every zoom.</summary>
    public float size = 48;

    /// <summary>Kept free, as other parts of the interface lie there; in the same pixels.</summary>
    public float upperMargin;

    private readonly Action onUnitBecameVisibleToCameraAction;
    private readonly Action onUnitBecameInvisibleToCameraAction;
    private readonly Action onUnitToTrackReleasedAction;
    private SpriteRenderer spriteRenderer = null!;
    private Tween fadeIn;
    private CachedPerFrame<Vector3> cachedPlace;

    public OffScreenUnitTracker()
    {
        onUnitBecameVisibleToCameraAction = onUnitBecameVisibleToCamera;
        onUnitBecameInvisibleToCameraAction = onUnitBecameInvisibleToCamera;
        onUnitToTrackReleasedAction = onUnitToTrackReleased;
    }

    public Unit? UnitToTrack
    {
        get;
        set
        {
            if (field == value) return;
            field?.OnReleaseCallback.remove(onUnitToTrackReleasedAction);
            field?.OnBecameVisibleCallback?.remove(onUnitBecameVisibleToCameraAction);
            field?.OnBecameInvisibleCallback?.remove(onUnitBecameInvisibleToCameraAction);
            field = value;
            // Until the manager finds room for it.
            IsActive = false;
            field?.OnReleaseCallback.add(onUnitToTrackReleasedAction);
            field?.OnBecameVisibleCallback?.add(onUnitBecameVisibleToCameraAction);
            field?.OnBecameInvisibleCallback?.add(onUnitBecameInvisibleToCameraAction);
        }
    }

    /// <summary>It is shown.</summary>
    public bool IsActive
    {
        get => SceneObject.Active;
        set => SceneObject.Active = value;
    }

    /// <summary>In pixels of this screen.</summary>
    public float SizeOnScreen => size * Pixel;

    /// <summary>The place on the screen that is nearest to the enemy.</summary>
    public Vector3 PositionOnScreen
    {
        get
        {
            if (!cachedPlace.IsValid) cachedPlace.CachedValue = fitToScreen(TargetPositionOnScreen);
            return cachedPlace.CachedValue;
        }
    }

    private static float Pixel => Screen.Size.Y / 1080;

    private Vector3 TargetPositionOnScreen => CameraManager.Instance.getScreenSpacePosition(UnitToTrack!.CachedPosition);

    public void updateTransform()
    {
        var camera = CameraManager.Instance.MainCamera;
        Position = camera.screenToWorld(PositionOnScreen);
        Transform.LocalScale = new(size * 2 * camera.OrthographicSize / 1080);
        var toEnemy = (TargetPositionOnScreen - PositionOnScreen).asVector2();
        // The picture points down.
        if (toEnemy != default) Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(toEnemy.X, -toEnemy.Y));
    }

    public override void onRelease()
    {
        base.onRelease();
        forgetUnit();
    }

    protected override void onCreated()
    {
        base.onCreated();
        spriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true)!;
    }

    protected override void onEnabled()
    {
        spriteRenderer.Alpha = 0;
        fadeIn = spriteRenderer.fadeTo(1, FadeTime);
    }

    protected override void onDisabled() => fadeIn.kill();

    private Vector3 fitToScreen(Vector3 place)
    {
        var half = SizeOnScreen / 2;
        place.X = Math.Clamp(place.X, half, Screen.Size.X - half);
        var lowest = half + (InGameUIManager.IfPresent?.findLowerEdge(place.X, SizeOnScreen) ?? 0);
        return place with { Y = MathF.Min(MathF.Max(place.Y, lowest), Screen.Size.Y - half - upperMargin * Pixel) };
    }

    private void onUnitBecameVisibleToCamera()
    {
        IsActive = false;
        EnemyUnitManager.IfPresent?.deregisterOffScreenTracker(this);
    }

    private void onUnitBecameInvisibleToCamera() => EnemyUnitManager.IfPresent?.registerOffScreenTracker(this);

    private void onUnitToTrackReleased()
    {
        ResourceManager.Instance.release(SceneObject);
        // A hidden arrow doesn't hear of its own release.
        forgetUnit();
    }

    private void forgetUnit()
    {
        EnemyUnitManager.IfPresent?.deregisterOffScreenTracker(this);
        UnitToTrack = null;
    }
}
