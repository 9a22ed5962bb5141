/*
 * Draws its signs from shapes listed in the order in which Icon.paint lays them down, so the order
 * of arguments matters: a cut removes only what stands before it, and what follows stays whole.
 */
namespace Redoubt.Content;

// What the command centre can call for.
public static partial class Icons
{
    /// <summary>
    /// The cut line is 3 wide and follows the body's own outline, so it clears 1.5 units of arms
    /// and rotors around the body, which is then filled again. Placed after the solid, it would eat
    /// into the body instead.
    /// </summary>
    public static Icon AirDrone { get; } = add("Air drone",
        line(3.6f, "M12 12L36 36M36 12L12 36"),
        halfLine(2.8f, circle(11, 11, 7) + circle(37, 11, 7) + circle(11, 37, 7) + circle(37, 37, 7)),
        cutLine(3, "M17 17L24 12L31 17V30L24 36L17 30Z"),
        solid("M17 17L24 12L31 17V30L24 36L17 30Z"),
        cut(circle(24, 22, 3)));

    public static Icon Bomber { get; } = add("Bomber",
        solid("M24 2L29 12L46 27V33L31 29.5L28 37H20L17 29.5L2 33V27L19 12Z"),
        cut("M22.4 10H25.6V17H22.4Z"),
        half("M21.5 39H26.5V43L24 47L21.5 43ZM10 35.5H15V39.5L12.5 43.5L10 39.5ZM33 35.5H38V39.5L35.5 43.5L33 39.5Z"));

    public static Icon QuickRepair { get; } = add("Quick repair",
        line(8, "M13 35L31 17"),
        solid(circle(34, 14, 10.5f)),
        solid(circle(12, 36, 7)),
        cut("M32 16L28.5 9L39 -2L50 9L39 19.5Z"),
        cut(circle(12, 36, 2.6f)),
        half("M4 9H9V4H14V9H19V14H14V19H9V14H4Z"));

    /// <summary>
    /// The joints are gaps of 2.5 units left between the blocks, as from 22 to 24.5 in the lowest
    /// row, so nothing has to be cut.
    /// </summary>
    public static Icon Wall { get; } = add("Wall",
        solid("M4 12H12V17H18V12H30V17H36V12H44V22H4Z"),
        half("M4 24.5H16V33H4ZM18.5 24.5H30V33H18.5ZM32.5 24.5H44V33H32.5Z"),
        solid("M4 35.5H22V42H4ZM24.5 35.5H44V42H24.5Z"));

    /// <summary>
    /// The cut runs from 2 to 47, past the tips at 3 and 46, so the gap parts the halves
    /// completely.
    /// </summary>
    public static Icon Shield { get; } = add("Shield",
        half("M24 3L42 9V24C42 34 34 41 24 46Z"),
        solid("M24 3L6 9V24C6 34 14 41 24 46Z"),
        cutLine(2.4f, "M24 2V47"));

    public static Icon Move { get; } = add("Move",
        solid("M24 2L32 11H16ZM24 46L32 37H16ZM2 24L11 16V32ZM46 24L37 16V32Z"),
        half("M22 13H26V22H35V26H26V35H22V26H13V22H22Z"));

    public static Icon Rocket { get; } = add("Rocket",
        solid("M24 1C31 7 33 14 33 21V34H15V21C15 14 17 7 24 1Z"),
        cut(circle(24, 18, 3.8f)),
        half("M12.5 23V38L5 42V32ZM35.5 23V38L43 42V32Z"),
        solid("M18 36.5H30L24 47Z"));
}
