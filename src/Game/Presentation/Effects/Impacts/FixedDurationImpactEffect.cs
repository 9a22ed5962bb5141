/*
 * Takes an impact's duration from a settable field, two seconds by default.
 */
namespace Redoubt;

public class FixedDurationImpactEffect : ImpactEffect
{
    public float animationDuration = 2;

    public override float Duration => animationDuration;
}
