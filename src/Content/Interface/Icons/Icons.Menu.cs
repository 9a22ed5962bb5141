/*
 * Defines symbols for screens, settings, gestures and missions as lists of shapes on a grid with
 * its middle at 24 24. Each initialiser runs once and calls add, which makes the Icon and appends
 * it to the list behind All, so these icons follow each other there in the order of their
 * declaration. solid, half and cut take path data for areas, the line variants take a width as
 * well. Moving a property therefore also moves its icon in All.
 */
namespace Redoubt.Content;

// Screens, settings and missions. Difficulty counts chevrons.
public static partial class Icons
{
    public static Icon Pause { get; } = add("Pause",
        solid("M10 7H20V41H10ZM28 7H38V41H28Z"));

    public static Icon Play { get; } = add("Play",
        solid("M12 5L41 24L12 43Z"));

    public static Icon Speed { get; } = add("Speed",
        half("M4 9L22 24L4 39Z"),
        solid("M23 9L45 24L23 39Z"));

    /// <summary>
    /// Both arc flags are 1, so the line takes the long way round, clockwise from the lower right
    /// to the upper right, where the arrowhead sits. With the first flag at 0 it would be a short
    /// arc.
    /// </summary>
    public static Icon Restart { get; } = add("Restart",
        line(5.4f, "M37.5 33A16 16 0 1 1 36 13.5"),
        solid("M43 3V21H25Z"));

    public static Icon Exit { get; } = add("Exit",
        half("M6 4H28V12H23V9H11V39H23V36H28V44H6Z"),
        solid("M30 13L44 24L30 35V28H17V20H30Z"));

    public static Icon Sound { get; } = add("Sound",
        solid("M3 16H12L24 6V42L12 32H3Z"),
        line(3.6f, "M30 17A10 10 0 0 1 30 31"),
        halfLine(3.6f, "M35.5 10A19 19 0 0 1 35.5 38"));

    /// <summary>
    /// Stems, beam and heads share their edges: the stem at 18 is 4 wide and covers 16 to 20, the
    /// beam begins at 16, and the head at 13 with radius 7 ends at 20.
    /// </summary>
    public static Icon Music { get; } = add("Music",
        solid("M16 6L42 2V10L16 14Z"),
        line(4, "M18 8V37M40 5V33"),
        solid(circle(13, 38, 7) + circle(35, 34, 7)));

    public static Icon Radio { get; } = add("Radio",
        solid("M10 18H38L41 21V42L38 45H10L7 42V21Z"),
        cut(circle(17, 32, 6) + "M28 25H36V29H28ZM28 34H36V38H28Z"),
        line(3.6f, "M32 18L38 3"));

    public static Icon Settings { get; } = add("Settings",
        solid("M20 3H28L29.5 9L34 11L39.5 8L45 15L41 20V27L45 33L39.5 40L34 37L29.5 39L28 45H20"
            + "L18.5 39L14 37L8.5 40L3 33L7 27V20L3 15L8.5 8L14 11L18.5 9Z"),
        cut(circle(24, 24, 7)));

    public static Icon Cancel { get; } = add("Cancel",
        line(7, "M9 9L39 39M39 9L9 39"));

    public static Icon Confirm { get; } = add("Confirm",
        line(7, "M7 25L19 37L42 11"));

    public static Icon Previous { get; } = add("Previous",
        solid("M32 4L40 12L28 24L40 36L32 44L12 24Z"));

    /// <summary>
    /// Mirrors Previous: each x becomes 48 - x, so its 32 is 16 here.
    /// </summary>
    public static Icon Next { get; } = add("Next",
        solid("M16 4L36 24L16 44L8 36L20 24L8 12Z"));

    public static Icon Information { get; } = add("Information",
        solid("M20 4H28V12H20ZM14 18H28V38H34V44H14V38H20V24H14Z"));

    /// <summary>
    /// The small bar lies inside the area of the cut, 2.4 from its left and right sides, so it has
    /// to come after the cut.
    /// </summary>
    public static Icon TurnWheel { get; } = add("Turn wheel",
        solid("M12 4H24L30 11V37L24 44H12L6 37V11Z"),
        cut("M14 9H22V24H14Z"),
        solid("M16.4 12H19.6V21H16.4Z"),
        solid("M40 6L46 15H34ZM40 42L34 33H46Z"));

    public static Icon SpreadFingers { get; } = add("Spread fingers",
        solid(circle(18, 30, 6) + circle(30, 18, 6)),
        half("M3 45V31L17 45ZM45 3V17L31 3Z"));

    public static Icon DragGround { get; } = add("Drag ground",
        solid(circle(24, 24, 6.5f)),
        half("M24 2L32 12H16ZM24 46L16 36H32ZM2 24L12 16V32ZM46 24L36 32V16Z"));

    public static Icon TechPoint { get; } = add("Tech point",
        solid("M24 3L37 17L24 45L11 17Z"),
        cutLine(2.2f, "M11 17H37M18 17L24 44L30 17L24 4Z"),
        half("M4 26L9 30L15 43L4 33ZM44 26L39 30L33 43L44 33Z"));

    public static Icon Database { get; } = add("Database",
        solid("M5 5H43V15H5Z"),
        half("M5 18.5H43V28.5H5Z"),
        solid("M5 32H43V42H5Z"),
        cut("M9 8.5H13V11.5H9ZM9 35.5H13V38.5H9ZM18 8.5H38V11.5H18ZM18 35.5H38V38.5H18Z"),
        cut("M9 22H13V25H9Z"));

    public static Icon Research { get; } = add("Research",
        halfLine(3.2f, "M24 12V24M24 24H10V36M24 24H38V36M24 24V36"),
        solid("M17 3H31V15H17Z"),
        solid(circle(10, 38.5f, 6) + circle(38, 38.5f, 6) + circle(24, 38.5f, 6)));

    public static Icon BestScore { get; } = add("Best score",
        solid("M24 3L30.5 17L45 19L34.5 29.5L37 44.5L24 37.5L11 44.5L13.5 29.5L3 19L17.5 17Z"));

    public static Icon Medium { get; } = add("Medium",
        solid("M24 12L42 28V37L24 22L6 37V28Z"));

    public static Icon Hard { get; } = add("Hard",
        solid("M24 4L42 20V29L24 14L6 29V20Z"),
        solid("M24 20L42 36V45L24 30L6 45V36Z"));

    /// <summary>
    /// One chevron three times, each 13 below the last. Its ends are 7.5 high instead of the 9 in
    /// Hard, which makes room for the third.
    /// </summary>
    public static Icon Survival { get; } = add("Survival",
        solid("M24 0L41 14V21.5L24 8L7 21.5V14Z"),
        solid("M24 13L41 27V34.5L24 21L7 34.5V27Z"),
        solid("M24 26L41 40V47.5L24 34L7 47.5V40Z"));
}
