/*
 * Builds the upper-case armour texts once and picks one by the enum's number.
 */
namespace Redoubt;

public static class ArmourClassHelper
{
    /// <summary>
    /// GetNames sorts by value, so the index fits only while the values run from 0 without gaps:
    /// Weak is 1 and gives "WEAK FLESH".
    /// </summary>
    private static readonly string[] descriptions =
        [.. Enum.GetNames<ArmourClass>().Select(name => name.ToUpperInvariant() + " FLESH")];

    public static string getDescriptionUpperCase(ArmourClass armourClass) => descriptions[(int)armourClass];
}
