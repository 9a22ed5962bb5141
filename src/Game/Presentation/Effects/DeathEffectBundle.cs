namespace Redoubt;

/// <summary>What a weapon shows when it kills.</summary>
public sealed class DeathEffectBundle : EffectBundle
{
    /// <summary>The victim dies only when the effects are done; otherwise it dies at once.</summary>
    public bool DoApplyBeforeDeathState { get; set; } = true;
}
