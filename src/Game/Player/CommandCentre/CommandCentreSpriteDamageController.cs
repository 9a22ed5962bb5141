/*
 * Chooses one of four sprites, and the shadow that goes with it, from the fraction of health left.
 * It listens to the AttackableTarget found on itself or a parent while enabled, and reads the
 * present health each time it is enabled. The destroyed picture is final: once shown, later
 * changes of health are ignored.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The building's picture for its health: intact, hurt, badly hurt and destroyed.</summary>
public sealed class CommandCentreSpriteDamageController : EnhancedBehaviour
{
    internal const float HealthTier1 = 0.61f;
    internal const float HealthTier2 = 0.31f;
    private const int Destroyed = 3;

    /// <summary>
    /// Indexed by damage, 0 for intact up to Destroyed, so it needs four entries in that order, and
    /// the first already when the object is created.
    /// </summary>
    public Sprite[] spritesForDamage = [];

    /// <summary>Shows the shadow that was baked with each sprite.</summary>
    public SpriteRenderer? shadowRenderer;

    private AttackableTarget? attackableTarget;
    private SpriteRenderer spriteRenderer = null!;
    private int shown;

    protected override void onCreated()
    {
        base.onCreated();
        attackableTarget = SceneObject.getComponentInParents<AttackableTarget>(includeSelf: true);
        spriteRenderer = getRequiredComponent<SpriteRenderer>();
        show(0);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        attackableTarget?.OnHealthFractionChangedCallback.add(onHealthFractionChange);
        // The health may have changed while another level was shown.
        if (attackableTarget is not null) onHealthFractionChange(1, attackableTarget.HealthFraction);
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        attackableTarget?.OnHealthFractionChangedCallback.remove(onHealthFractionChange);
    }

    private void onHealthFractionChange(float oldFraction, float newFraction)
    {
        if (shown == Destroyed) return;
        // The bounds belong to the better picture: 0.61 still gives 0, 0.6 gives 1, 0.31 gives 1,
        // 0.3 gives 2, and 0 gives Destroyed.
        var next = newFraction switch
        {
            >= HealthTier1 => 0,
            >= HealthTier2 => 1,
            > 0 => 2,
            _ => Destroyed,
        };
        // Most changes stay within a tier and leave the renderers alone.
        if (next != shown) show(next);
    }

    private void show(int damage)
    {
        shown = damage;
        spriteRenderer.Sprite = spritesForDamage[damage];
        shadowRenderer?.Sprite = spritesForDamage[damage].Shadow;
    }
}
