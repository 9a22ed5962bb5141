/*
 * Reads the ability's button on the same object after each frame and updates tag and halo, which
 * AbilityPanel.addAbility hands over.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells in how many seconds an ability will be ready, and lets its button shine when it is.</summary>
internal sealed class AbilityDisplay : EnhancedBehaviour
{
    private RechargeableSpecialAbilityButton ability = null!;
    private int shownSeconds;

    public SceneObject Tag { get; set; } = null!;

    public TextLabel Seconds { get; set; } = null!;

    public Image Halo { get; set; } = null!;

    protected override void onCreated()
    {
        base.onCreated();
        ability = getRequiredComponent<RechargeableSpecialAbilityButton>();
    }

    protected override void onAfterFrame()
    {
        Tag.Active = !ability.IsLocked && !ability.IsFullyCharged && ability.CanRecharge;
        Halo.Enabled = !ability.IsLocked && ability.IsFullyCharged;
        Halo.Colour = ability.chargeImage.Colour;
        // Rounded up, so 2.1 seconds show as 3 and a tag never says 0 while time is left. The text
        // is written only when this number changes.
        var seconds = (int)MathF.Ceiling(ability.SecondsToFullCharge);
        if (Tag.Active && seconds != shownSeconds) Seconds.set($"{shownSeconds = seconds} s");
    }
}
