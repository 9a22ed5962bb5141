/*
 * Builds the signs for the battle from solid, half and cut shapes on the grid of 48. Half-toned
 * white over full white stays full, so a half tone shows only where no solid lies under it; that
 * is why such parts sit beside the solids or in gaps.
 */
namespace Redoubt.Content;

// The state of a battle and the kinds of aliens.
public static partial class Icons
{
    /// <summary>
    /// Both cuts have the same slant and lie 9.5 apart; at a width of 5.5 each, they leave a bar of
    /// 4 between them.
    /// </summary>
    public static Icon Credits { get; } = add("Credits",
        solid(hexagon(24, 24, 21.5f)),
        cut("M19.5 13H25L19 35H13.5ZM29 13H34.5L28.5 35H23Z"));

    public static Icon CommandCentre { get; } = add("Command centre",
        solid("M9 29C9 18 15 12 22 11V4H26V11C33 12 39 18 39 29Z"),
        cut("M14 22H34V25.5H14Z"),
        half("M5 31.5H43L46 37H2Z"),
        solid("M2 39.5H46V44H2Z"));

    /// <summary>
    /// The smaller cross cut from the larger leaves a rim, 4.5 wide along the arms and 9 at their
    /// ends.
    /// </summary>
    public static Icon Health { get; } = add("Health",
        solid("M17 5H31V17H43V31H31V43H17V31H5V17H17Z"),
        cut("M21.5 14H26.5V21.5H34V26.5H26.5V34H21.5V26.5H14V21.5H21.5Z"));

    public static Icon Wave { get; } = add("Wave",
        solid("M24 10C32 10 36 15 36 22C36 29 31 33 29 39L24 44L19 39C17 33 12 29 12 22C12 15 16 10 24 10Z"),
        cut("M15.5 21L22 25V29.5L17 27ZM32.5 21L26 25V29.5L31 27Z"),
        half("M12 15L3 3L2 19L9.5 29ZM36 15L45 3L46 19L38.5 29ZM14.5 37L9 31L10.5 44L17 46.5ZM33.5 37L39 31L37.5 44L31 46.5Z"));

    public static Icon Swarm { get; } = add("Swarm",
        solid("M24 4L30 11L28 19H20L18 11Z"),
        half("M17 7L11 3L13 13ZM31 7L37 3L35 13Z"),
        solid("M12 26L18 33L16 41H8L6 33Z"),
        half("M5 29L0 25L2 35ZM19 29L24 25L22 35Z"),
        solid("M36 26L42 33L40 41H32L30 33Z"),
        half("M29 29L24 25L26 35ZM43 29L48 25L46 35Z"));

    public static Icon Armoured { get; } = add("Armoured",
        solid("M24 4L40 12L37 19H11L8 12Z"),
        solid("M10 21.5H38L36 29H12Z"),
        solid("M13 31.5H35L24 45Z"),
        half("M5 15L1 30L7 38L9.5 27ZM43 15L47 30L41 38L38.5 27Z"));

    public static Icon Flyer { get; } = add("Flyer",
        solid("M24 8L29 17L26 41L24 45L22 41L19 17Z"),
        half("M17.5 17L2 6L4 22L19 28ZM30.5 17L46 6L44 22L29 28Z"),
        half("M19.5 30L8 30L13 38L20.5 35ZM28.5 30L40 30L35 38L27.5 35Z"));

    /// <summary>
    /// A stroke lies half on each side of its path: radius 18.5 with a width of 4.5 reaches 20.75
    /// from the middle, which still fits the 24 available.
    /// </summary>
    public static Icon Countdown { get; } = add("Countdown",
        line(4.5f, circle(24, 24, 18.5f)),
        solid("M22 11H26V22.5L34 30L31 33L22 25Z"));

    /// <summary>
    /// The slits between the teeth run to 43, beyond the jaw's edge at 42, so they are open below.
    /// </summary>
    public static Icon Defeated { get; } = add("Defeated",
        solid("M24 4C35 4 41 11 41 20C41 27 38 30 34 32V42H14V32C10 30 7 27 7 20C7 11 13 4 24 4Z"),
        cut("M12 18L21 21V27H14ZM36 18L27 21V27H34ZM21.5 35H23V43H21.5ZM25 35H26.5V43H25Z"));

    public static Icon Warning { get; } = add("Warning",
        solid("M24 3L46 43H2Z"),
        cut("M21.5 17H26.5L25.5 30H22.5ZM21.5 33H26.5V38H21.5Z"));

    /// <summary>
    /// The shackle ends at 22, one unit inside the body that begins at 21, so no seam shows between
    /// them.
    /// </summary>
    public static Icon Lock { get; } = add("Lock",
        halfLine(5, "M14.5 22V14.5L19 8.5H29L33.5 14.5V22"),
        solid("M8 21H40V44H8Z"),
        cut("M21 28H27V37H21Z"));
}
