/*
 * Turns a tower's numbers into the short texts of its info box, without keeping any state. Rate is
 * judged by the seconds between shots: 0.5 shots a second make 2 seconds, so "MEDIUM", while null
 * or 0 gives "STREAM".
 */
using System.Globalization;

namespace Redoubt;

/// <summary>A tower's strength in few words.</summary>
public static class TowerUnitInfoHelper
{
    /// <param name="rateOfFire">Shots a second; none for streams.</param>
    public static string getTowerRateOfFireDescription(float? rateOfFire) => (1 / rateOfFire) switch
    {
        null or float.PositiveInfinity => "STREAM",
        <= 1.9f => "FAST",
        <= 6.9f => "MEDIUM",
        _ => "SLOW",
    };

    /// <summary>
    /// Limits are inclusive: 8 is still "MEDIUM". The minimum range plays no part.
    /// </summary>
    public static string getTowerRangeDescription(Range towerRange) => towerRange.Max switch
    {
        <= 5.3f => "SHORT",
        <= 8 => "MEDIUM",
        _ => "LONG",
    };

    public static string getDamageRangeDescription(DamageType damageType, Range damageMinMax)
    {
        var perSecond = damageType == DamageType.Continuous ? "/s" : "";
        // Each end is rounded by its own size: 12.3 to 103 reads "12.5-105".
        return string.Create(CultureInfo.InvariantCulture, $"{round(damageMinMax.Min)}-{round(damageMinMax.Max)}{perSecond}");
    }

    /// <summary>The larger the number, the coarser.</summary>
    private static float round(float damage) => damage switch
    {
        < 10 => MathUtils.roundToNearestTenth(damage),
        < 20 => MathUtils.roundToNearestHalf(damage),
        < 100 => MathF.Round(damage),
        _ => MathUtils.roundToNearest(damage, 5),
    };
}
