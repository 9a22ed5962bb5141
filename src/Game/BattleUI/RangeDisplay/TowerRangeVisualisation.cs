using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A radar picture on the ground: what a tower reaches, cut back where its shots would be blocked, and what is too near for
/// it. Walls that rise and sink change the picture.
/// </summary>
public sealed class TowerRangeVisualisation : CompRefEnhancedBehaviour
{
    private const float ScaleTime = 0.42f;

    /// <summary>Seconds in which the sweep goes round.</summary>
    private const float SweepTime = 4;

    /// <summary>The sweep is built for a range of 10.</summary>
    private const float ScaleToMaxRangeRadiusCoefficient = 0.1f;

    private static readonly int rayCastAgainstMask = Layers.mask(GlobalLayers.towerRangeVisualisationOccluder, GlobalLayers.obstruction);

    private readonly List<MovableObstruction> movableObstructionsInAttackRange = [];
    private readonly Action onMoveableObstructionMovedAction;

    private TowerUnit? currentTowerUnit;
    private Range from;
    private Range to;
    private float progress;
    private Tween growth;
    private Tween turning;
    private Tween fading;

    public FieldOfView maxRangeFieldOfView = null!;
    public FieldOfView minRangeFieldOfView = null!;

    /// <summary>Notices what comes into the range.</summary>
    public SphereCollider triggerRangeVolume = null!;

    public Transform radarSweepVisualisation = null!;

    /// <summary>Shown within the range wherever the tower can't hit. It is built for a range of 1.</summary>
    public Transform outOfReach = null!;

    /// <summary>Fades all of it.</summary>
    public CanvasGroup group = null!;

    public TowerRangeVisualisation() => onMoveableObstructionMovedAction = refresh;

    public bool IsLockedVisible { get; set; }

    private bool IsInRealTime => InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true };

    /// <summary>Grows or shrinks from what is shown to the range of the tower.</summary>
    public void display(TowerUnit tower, float rangeBoostMultiplier)
    {
        currentTowerUnit = tower;
        from = new(minRangeFieldOfView.FieldOfViewMaxDistance, maxRangeFieldOfView.FieldOfViewMaxDistance);
        to = new Range(tower.MinRange, tower.MaxRange) * rangeBoostMultiplier;
        triggerRangeVolume.Radius = to.Max;
        growth.kill();
        showAt(from == to ? 1 : 0);
        if (from != to)
            growth = Tweens.to(this, static view => view.progress, static (view, now) => view.showAt(now), 1, ScaleTime)
                .inRealTime(IsInRealTime);
        if (!turning.IsPlaying)
            turning = Tweens.to(radarSweepVisualisation, static _ => 0f,
                static (sweep, angle) => sweep.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle), MathF.Tau, SweepTime)
                .withEase(Ease.Linear).withLoops().inRealTime();
    }

    /// <summary>Returns to the pool by itself when it is gone.</summary>
    public void fadeOut(float fadeTime)
    {
        growth.kill();
        fading = group.fadeTo(0, fadeTime).inRealTime(IsInRealTime);
        ResourceManager.Instance.release(SceneObject, fadeTime);
    }

    /// <summary>Until its release it shows only outlines, and the path nowhere but between them.</summary>
    public void maskPath()
    {
        radarSweepVisualisation.SceneObject.Active = false;
        maxRangeFieldOfView.IsMasking = minRangeFieldOfView.IsMasking = true;
        if (PathAreaVisualisationManager.IfPresent is not { } path) return;
        path.startDrawInMask();
        OnReleaseCallback.add(path.stopDrawInMask);
    }

    public override void onRelease()
    {
        base.onRelease();
        growth.kill();
        turning.kill();
        fading.kill();
        group.Alpha = 1;
        IsLockedVisible = false;
        radarSweepVisualisation.SceneObject.Active = true;
        currentTowerUnit = null;
        foreach (var obstruction in movableObstructionsInAttackRange) obstruction.OnMoveCallback.remove(onMoveableObstructionMovedAction);
        movableObstructionsInAttackRange.Clear();
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (currentTowerUnit is null) return;
        if (other.getComponent<MovableObstruction>() is { } obstruction)
        {
            movableObstructionsInAttackRange.Add(obstruction);
            obstruction.OnMoveCallback.add(onMoveableObstructionMovedAction);
        }

        refresh();
    }

    protected override void onTriggerExit(Collider other)
    {
        if (currentTowerUnit is null) return;
        if (other.getComponent<MovableObstruction>() is { } obstruction && movableObstructionsInAttackRange.Remove(obstruction))
            obstruction.OnMoveCallback.remove(onMoveableObstructionMovedAction);
        refresh();
    }

    private void refresh()
    {
        // While it grows, the next step sees the change anyway.
        if (!growth.IsPlaying) showAt(progress);
    }

    private void showAt(float part)
    {
        progress = part;
        var range = float.Lerp(from.Max, to.Max, part);
        var doRayCast = currentTowerUnit!.IsLineOfSightRequiredToHitTarget && Physics.checkSphere(Position, range, rayCastAgainstMask);
        maxRangeFieldOfView.rayCastFieldOFViewAndDisplay(range, doRayCast, rayCastAgainstMask);
        minRangeFieldOfView.rayCastFieldOFViewAndDisplay(float.Lerp(from.Min, to.Min, part), doRayCast, rayCastAgainstMask);
        radarSweepVisualisation.LocalScale = new(range * ScaleToMaxRangeRadiusCoefficient);
        outOfReach.LocalScale = new(range);
    }
}
