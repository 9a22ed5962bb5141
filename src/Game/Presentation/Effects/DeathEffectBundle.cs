namespace Redoubt;

public class DeathEffectBundle : EffectBundle
{
    /// <summary>The victim dies only when the effects are done.</summary>
    public bool DoApplyBeforeDeathState { get; set; }
}
