/*
 * Each display call stores the unit, its generation and a partly random offset, then tweens
 * remaining from 1 to 0, which place turns into position and size. After each frame the brackets
 * are placed again, so they follow a moving unit, or hidden once it is gone. onCreated must have
 * found the renderer before display runs.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The brackets that snap onto the selected unit and stay with it.</summary>
public sealed class UnitSelectionReticle : CompRefEnhancedBehaviour
{
    private const float LockOnTime = 0.2f;
    private const float LockOnDistance = 0.5f;
    private const float LockOnScale = 2;

    /// <summary>Towards the viewer, so that the unit itself never covers it.</summary>
    private static readonly Vector3 lift = new(0, 0, -1);

    private SpriteRenderer spriteRenderer = null!;
    private Tween lockOn;
    private int generation;
    private Vector3 start;
    private Vector2 size;

    /// <summary>From 1 down to 0 while it snaps on.</summary>
    private float remaining;

    public Unit? SelectedUnit { get; private set; }

    /// <summary>
    /// Also true while nothing is selected, since null is not an EnemyUnit.
    /// </summary>
    public bool IsForPlayerUnit => SelectedUnit is not EnemyUnit;

    /// <summary>Drawn with the unit's own body.</summary>
    public void display(Unit unit)
    {
        var body = unit.SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: false);
        display(unit, body?.SortingLayerId ?? GlobalSortingsLayers.UI, body?.SortingOrder ?? 0);
    }

    public void display(Unit unit, int sortingLayerId, int sortingOrder)
    {
        (SelectedUnit, generation) = (unit, unit.Generation);
        (spriteRenderer.SortingLayerId, spriteRenderer.SortingOrder) = (sortingLayerId, sortingOrder);
        size = unit.getSelectionReticleSize();
        var aside = new Vector3(0, GameRandom.Looks.NextSingle() * 2 - 1, 0);
        // A resting unit adds no direction, because normalising a zero vector gives NaN and would
        // spoil the position.
        var ahead = unit.Velocity == Vector3.Zero ? default : Vector3.Normalize(unit.Velocity);
        start = (ahead + aside) * LockOnDistance;
        remaining = 1;
        // Otherwise a tween still running from the last selection would write remaining too.
        lockOn.kill();
        lockOn = Tweens.to(this, static reticle => reticle.remaining, static (reticle, value) => reticle.remaining = value, 0, LockOnTime)
            .inRealTime(IsForPlayerUnit && InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true });
        SceneObject.Active = true;
        place();
    }

    public void hide()
    {
        SelectedUnit = null;
        lockOn.kill();
        SceneObject.Active = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        spriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true)!;
    }

    protected override void onAfterFrame()
    {
        // The same object with another generation counts as a different unit, so the brackets
        // don't stay on it.
        if (SelectedUnit.exists() && SelectedUnit.Generation == generation && !SelectedUnit.IsInCacheOrIsBeingPreparedForCached) place();
        else hide();
    }

    private void place()
    {
        Position = SelectedUnit!.getSelectionReticleWorldPosition() + start * remaining + lift;
        // With remaining at 1 the brackets are twice their size, at 0.5 one and a half times, at 0
        // exactly size.
        spriteRenderer.SlicedSize = size * (1 + (LockOnScale - 1) * remaining);
    }
}
