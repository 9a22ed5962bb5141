using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class Unit
{
    /// <summary>Gives the unit its size; the collider of its own object unless one is set.</summary>
    public Collider? unitSizingCollider;

    private Vector3 unitSizingColliderLocalCentrePosition;

    /// <summary>Where the selection reticle lies relative to the unit, and how big it is.</summary>
    public TransformMutator SelectionReticleMutator { get; } = new();

    public virtual bool IsAvailableForSelection => true;

    /// <summary>Whom the player means who points at this unit to use an ability; a platform answers with its tower.</summary>
    public virtual Unit? UnitForSpecialAbility => this;

    /// <summary>Kept selected while the player picks a point for it.</summary>
    public bool IsSelectionPinned { get; set; }

    public Callback OnSelectedCallback { get; } = new();

    public Callback OnDeselectedCallback { get; } = new();

    public virtual void onSelected() => OnSelectedCallback.invoke();

    public virtual void onDeselected(bool hideGraphicsInstantly) => OnDeselectedCallback.invoke();

    public float getMaxColliderBoundSize()
    {
        if (unitSizingCollider.exists())
        {
            var size = unitSizingCollider.WorldBounds.Size;
            return MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        }

        logError("No collider found, cannot provide largest bounds size");
        return 0;
    }

    public Vector3 getSelectionReticleWorldPosition()
    {
        // The centre is not turned with the unit, on purpose: reticles were tuned by eye with it.
        var centre = unitSizingCollider.exists()
            ? Position + unitSizingColliderLocalCentrePosition
            : materialRender?.Bounds.Centre ?? Position;
        return centre + SelectionReticleMutator.positionOffSet;
    }

    public Vector2 getSelectionReticleSize()
    {
        var scale = SelectionReticleMutator.scaleFactor.asVector2();
        if (unitSizingCollider.exists()) return unitSizingCollider.WorldBounds.Size.asVector2() * scale;
        logError("No collider found or sprite render specified,  cannot provide selection reticle size");
        return Vector2.Zero;
    }

    private void findSize()
    {
        unitSizingCollider ??= getComponent<Collider>();
        if (unitSizingCollider is not null)
            unitSizingColliderLocalCentrePosition = Transform.toLocalPoint(unitSizingCollider.WorldBounds.Centre);
    }
}
