/*
 * Defines the symbols for towers, for actions and targeting modes, and for the values of a tower.
 * Each one goes through add once, when the class is initialised, and so ends up in All. The tower
 * icons begin with the same base in half tone and the targeting icons with the same brackets, so a
 * change to either constant changes the whole group.
 */
namespace Redoubt.Content;

// Towers, and what can be done with one. They share their base; targeting modes share their brackets.
public static partial class Icons
{
    /// <summary>
    /// Its top is at 37, so what stands on it has to end above that: the gun, for example, ends at
    /// 35.
    /// </summary>
    private const string TowerBase = "M8 44L11 37H37L40 44Z";
    /// <summary>
    /// Four open corners without a Z, meant for a line: filled, each would close to a triangle.
    /// </summary>
    private const string Brackets = "M5 14V5H14M34 5H43V14M43 34V43H34M14 43H5V34";

    public static Icon GunTower { get; } = add("Gun tower",
        half(TowerBase),
        solid("M17 30H27V35H17Z"),
        solid("M7 15L11 11H26V28H7Z"),
        solid("M28 13H39V17H28ZM28 22H39V26H28Z"),
        solid("M40.5 11.5H45V18.5H40.5ZM40.5 20.5H45V27.5H40.5Z"),
        cut("M11 16H20V19H11Z"));

    public static Icon MortarTower { get; } = add("Mortar tower",
        half(TowerBase),
        solid("M13 20L25 33L38 20L26 7Z"),
        cutLine(2.6f, "M17.5 15.5L30 28.5"),
        half("M27.5 5.5L31 2L43 15L39.5 18.5Z"),
        cutLine(3, "M20 36A9 9 0 0 1 20 25L26 25"),
        solid("M12 35.5V29L17 25.5L27 35.5Z"));

    public static Icon BeamTower { get; } = add("Beam tower",
        half(TowerBase),
        solid("M20 27H28V35.5H20Z"),
        solid(circle(24, 15, 6)),
        line(3.4f, "M14 35.5V27L9.5 20V11L14 5M34 35.5V27L38.5 20V11L34 5"));

    public static Icon FlameTower { get; } = add("Flame tower",
        half(TowerBase),
        solid("M24 4L34 16V27L28 35.5H20L14 27V19L19 22Z"),
        cut("M24 19L29 26V29L26 33H22L19 29V27Z"));

    public static Icon SpecialAttack { get; } = add("Special attack",
        halfLine(3.4f, circle(24, 24, 20)),
        solid("M28 4L12 27H22L19 44L36 20H26Z"));

    public static Icon Upgrade { get; } = add("Upgrade",
        solid("M24 5L42 23V31L24 14L6 31V23Z"),
        half("M24 21L42 39V46L24 30L6 46V39Z"));

    /// <summary>
    /// The hexagon stands on a corner: with radius 14.5 around 24 16.5 it reaches from 2 to 31 in
    /// height and from about 11.4 to 36.6 in width, which just fits between the inner walls of the
    /// tray at 11 and 37.
    /// </summary>
    public static Icon Sell { get; } = add("Sell",
        solid(hexagon(24, 16.5f, 14.5f)),
        cut("M20.5 9.5H24.5L20.5 23.5H16.5ZM27.5 9.5H31.5L27.5 23.5H23.5Z"),
        half("M4 27H11V37H37V27H44V44H4Z"));

    public static Icon TargetFirst { get; } = add("Target first",
        halfLine(3.4f, Brackets),
        solid("M24 12L37 24L24 36V28.5H11V19.5H24Z"));

    public static Icon TargetStrongest { get; } = add("Target strongest",
        halfLine(3.4f, Brackets),
        solid("M11 11L17 16H31L37 11V25L30 37H18L11 25Z"),
        cut("M16 22L22 25.5V28.5L17 27ZM32 22L26 25.5V28.5L31 27Z"));

    public static Icon TargetWeakest { get; } = add("Target weakest",
        halfLine(3.4f, Brackets),
        solid("M18 19L21 21H27L30 19V26L27 31H21L18 26Z"),
        line(3, "M24 33V41M19.5 36.5L24 41L28.5 36.5"));

    public static Icon Damage { get; } = add("Damage",
        solid("M24 2L28.5 16L41 8L33 20.5L46 24L33 27.5L41 40L28.5 32L24 46L19.5 32L7 40L15 27.5L2 24L15 20.5L7 8L19.5 16Z"),
        cut(circle(24, 24, 4.5f)));

    /// <summary>
    /// One round at x 8, 20 and 32: a change to one has to be repeated in the other two, and in the
    /// halves below.
    /// </summary>
    public static Icon FireRate { get; } = add("Fire rate",
        solid("M8 14L12 5L16 14V34H8ZM20 14L24 5L28 14V34H20ZM32 14L36 5L40 14V34H32Z"),
        half("M8 37H16V43H8ZM20 37H28V43H20ZM32 37H40V43H32Z"));

    /// <summary>
    /// The sector covers 45 degrees: its first corner is 14.5 right of the middle and 14.5 above
    /// it, which is about 20.5 away, the radius of its arc.
    /// </summary>
    public static Icon Range { get; } = add("Range",
        halfLine(3.4f, circle(24, 24, 19)),
        solid("M24 24L38.5 9.5A20.5 20.5 0 0 1 44.5 24Z"),
        solid(circle(24, 24, 4)));
}
