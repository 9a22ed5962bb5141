/*
 * Creates the shared materials once, as static fields; Surface.of reads a part's material when it
 * shades a point. The fields are initialised from top to bottom, and a Material takes the next
 * Seed as it is made, so adding or moving an entry changes the Seed of later ones, and with it
 * their panel tints and lit windows. Light and softness also decide the treatment: where both are
 * 0 the surface is weathered, otherwise Surface leaves wear and grime out. In Surface, scale
 * counts only for Panels, Deck and Folds.
 */
namespace Redoubt.Studio.Rendering;

/// <summary>The shared palette: everything human is painted metal, everything alien is flesh, shell and bone.</summary>
public static class Materials
{
    /// <summary>
    /// Hard surfaces, all without light or softness, so Surface.weather dirties them. The unnamed
    /// numbers are roughness, metal and wear in that order, and grime is 0.5 where none is given.
    /// Grime above 0.85, as in ArmourLarge or Deck, also brings on the rust, soot and sand of
    /// neglect, so moving a value across that line changes the look at a stroke. With Panels, a
    /// scale of 0.2 puts seams 0.2 apart one way and 0.26 the other.
    /// </summary>
    public static readonly Material
        Armour = new("#D9D6CC", 0.45f, wear: 0.9f, pattern: Pattern.Panels, scale: 0.2f),
        ArmourLarge = new("#CBC7BB", 0.48f, wear: 0.9f, pattern: Pattern.Panels, scale: 0.46f, grime: 1.1f),
        ArmourPlain = new("#CFCBBF", 0.5f, wear: 0.9f),
        Graphite = new("#2B343D", 0.5f, 0.1f, 0.8f, pattern: Pattern.Panels, scale: 0.22f),
        GraphiteLarge = new("#2E3841", 0.5f, 0.1f, 0.9f, pattern: Pattern.Panels, scale: 0.5f, grime: 1.1f),
        GraphitePlain = new("#323D47", 0.5f, 0.1f, 0.9f),
        Blue = new("#4A5763", 0.5f, 0.05f, 0.9f, pattern: Pattern.Panels, scale: 0.24f),
        Gunmetal = new("#2E3740", 0.36f, 0.75f, 0.6f),
        Steel = new("#6A7885", 0.32f, 0.85f, 0.3f),
        Copper = new("#D08A4A", 0.3f, 0.9f, 0.2f),
        Burnt = new("#8A8078", 0.35f, 0.8f, 0.2f, pattern: Pattern.Burnt),
        Amber = new("#F0A02E", 0.42f, wear: 0.8f),
        Red = new("#B5382B", 0.4f, wear: 0.8f),
        Hazard = new("#F2A531", wear: 0.6f, pattern: Pattern.Hazard, second: "#1B2127"),
        Rubber = new("#16191C", 0.85f, pattern: Pattern.Treads),
        Black = new("#0B0D10", 0.9f),
        Slats = new("#3A4650", 0.45f, 0.4f, 0.5f, pattern: Pattern.Slats),
        Concrete = new("#74777A", 0.9f, wear: 0.25f, pattern: Pattern.Concrete, grime: 0.9f),
        ConcreteDark = new("#454C52", 0.9f, wear: 0.3f, pattern: Pattern.Concrete, grime: 0.95f),
        PadDeck = new("#4C5863", 0.6f, 0.12f, 0.45f, pattern: Pattern.Deck, scale: 0.2f, grime: 0.22f),
        Weathered = new("#BDB8AB", 0.55f, wear: 0.9f, grime: 1.0f),
        WeatheredDark = new("#323D47", 0.55f, 0.1f, 0.9f, grime: 1.0f),
        Deck = new("#4A5763", 0.6f, 0.25f, 0.6f, pattern: Pattern.Deck, scale: 0.2f, grime: 1.0f);

    /// <summary>
    /// Things that shine by themselves, and Glass, which has no light and so is weathered. A plain
    /// lamp gives off its colour times light and keeps 0.4 of the colour for reflection:
    /// AmberLamp's red channel, 1 in linear light, shines with 1.9. Orb takes its glow from the
    /// fixed blues of Energy, so its hex colour tints only what it reflects. Windows varies its
    /// light by 0.75 to 1.25 from pane to pane, 2.2 * 1.25 = 2.75 at most, and reflects in its
    /// second colour.
    /// </summary>
    public static readonly Material
        AmberLamp = new("#FFA62E", 0.4f, light: 1.9f),
        CyanLamp = new("#3FCBE8", 0.3f, light: 1.9f),
        RedLamp = new("#FF3B2E", 0.4f, light: 2.4f),
        Pilot = new("#FF8A2A", 0.4f, light: 2.6f),
        Orb = new("#5FD4E8", 0.2f, light: 1.35f, pattern: Pattern.Energy),
        Glass = new("#12303A", 0.08f, 0.1f),
        Windows = new("#FFB547", 0.3f, light: 2.2f, pattern: Pattern.Windows, second: "#10161B");

    /// <summary>
    /// Living surfaces, kept from Surface.weather by softness or light above 0. Even the 0.05 of
    /// Shell counts: set to 0, paint grime and dust would settle on it. What second means depends
    /// on the pattern: Flesh mottles with it as the darker tone, while Shell, darker itself, takes
    /// it for rims and scratches. Sac glows between second and its colour, its light of 0.5 growing
    /// to 0.5 * 1.5 = 0.75 where it faces the viewer. Toxic and Eye are plain, so they act like the
    /// lamps.
    /// </summary>
    public static readonly Material
        Flesh = new("#8E2D63", 0.62f, pattern: Pattern.Flesh, second: "#451D4B", softness: 0.45f),
        FleshDark = new("#56225A", 0.62f, pattern: Pattern.Flesh, second: "#2C1436", softness: 0.35f),
        FleshDead = new("#4A2A48", 0.75f, pattern: Pattern.Flesh, second: "#241426", softness: 0.2f),
        Belly = new("#A5557A", 0.6f, pattern: Pattern.Flesh, second: "#6A2F5E", softness: 0.5f),
        Shell = new("#24122E", 0.5f, pattern: Pattern.Shell, second: "#633062", softness: 0.05f),
        ShellRed = new("#341828", 0.5f, pattern: Pattern.Shell, second: "#84364A", softness: 0.1f),
        Bone = new("#E0CBA4", 0.5f, pattern: Pattern.Bone, second: "#5A2E4A", softness: 0.3f),
        Membrane = new("#742653", 0.85f, pattern: Pattern.Membrane, second: "#2C1029", softness: 0.35f),
        Toxic = new("#8CF050", 0.25f, light: 1.5f),
        Sac = new("#7FCB4E", 0.3f, light: 0.5f, pattern: Pattern.Sac, second: "#2F4A22", softness: 0.6f),
        Eye = new("#B4FF5A", 0.2f, light: 2.2f);

    // A hue for each kind, so that a crowd can be read from far above.
    public static readonly Material
        Raw = new("#F0B23A", 0.55f, pattern: Pattern.Flesh, second: "#B0562A", softness: 0.5f),
        RawDark = new("#8A3A2A", 0.6f, pattern: Pattern.Flesh, second: "#4A1C20", softness: 0.35f),
        Moss = new("#5F9A3E", 0.6f, pattern: Pattern.Flesh, second: "#2A5030", softness: 0.45f),
        MossDark = new("#2E5636", 0.65f, pattern: Pattern.Flesh, second: "#18301F", softness: 0.35f),
        MossShell = new("#182A1E", 0.5f, pattern: Pattern.Shell, second: "#4F7A48", softness: 0.05f),
        Acid = new("#74C23E", 0.28f, light: 0.42f, pattern: Pattern.Sac, second: "#1F4420", softness: 0.6f),
        Ember = new("#A82F26", 0.62f, pattern: Pattern.Flesh, second: "#4E1418", softness: 0.45f),
        EmberDark = new("#5A1B1C", 0.65f, pattern: Pattern.Flesh, second: "#2C0E12", softness: 0.35f),
        EmberShell = new("#2C1014", 0.5f, pattern: Pattern.Shell, second: "#8A3A2C", softness: 0.05f),
        EmberSkin = new("#C8452A", 0.85f, pattern: Pattern.Membrane, second: "#3A0E12", softness: 0.35f),
        Slate = new("#36507A", 0.62f, pattern: Pattern.Flesh, second: "#1A2442", softness: 0.35f),
        SlateDark = new("#25344F", 0.65f, pattern: Pattern.Flesh, second: "#141C30", softness: 0.3f),
        SlateShell = new("#1B4668", 0.42f, pattern: Pattern.Shell, second: "#34688E", softness: 0.05f),
        Egg = new("#FF9A24", 0.25f, light: 0.32f, pattern: Pattern.Sac, second: "#8A4018", softness: 0.6f),
        Umber = new("#7A4A2C", 0.62f, pattern: Pattern.Flesh, second: "#3A2018", softness: 0.35f),
        UmberShell = new("#3A2014", 0.5f, pattern: Pattern.Shell, second: "#9A6A38", softness: 0.05f),
        Ivory = new("#E6DCC8", 0.5f, pattern: Pattern.Flesh, second: "#A08C86", softness: 0.35f),
        Pitch = new("#2A2026", 0.55f, pattern: Pattern.Flesh, second: "#120C12", softness: 0.2f),
        IvoryShell = new("#BDB2A4", 0.42f, pattern: Pattern.Shell, second: "#F2EADC", softness: 0.05f),
        Scarlet = new("#FF2214", 0.25f, light: 1.3f),
        Wreck = new("#B4552A", 0.8f, 0.1f, 0.7f, grime: 1.0f),
        WreckStripes = new("#D9922E", 0.85f, wear: 0.8f, pattern: Pattern.Hazard, second: "#231E1E", grime: 1.0f),
        WreckDark = new("#4A3A38", 0.8f, 0.1f, 0.5f, grime: 0.8f),
        Sinew = new("#7E5A52", 0.6f, pattern: Pattern.Flesh, second: "#3A2630", softness: 0.35f),
        Mind = new("#6A48D8", 0.5f, pattern: Pattern.Flesh, second: "#4A30A6", softness: 0.5f),
        MindDark = new("#33206A", 0.55f, pattern: Pattern.Flesh, second: "#180F38", softness: 0.35f),
        MindShell = new("#20164A", 0.45f, pattern: Pattern.Shell, second: "#6C58B8", softness: 0.05f),
        Thought = new("#C48CFF", 0.25f, light: 1.5f),
        White = new("#FFF0E0", 0.25f, light: 2.6f),
        Brain = new("#E08296", 0.3f, pattern: Pattern.Folds, second: "#5A1430", softness: 0.5f, scale: 0.16f),
        BrainDead = new("#8A6068", 0.6f, pattern: Pattern.Folds, second: "#2E1420", softness: 0.2f, scale: 0.16f);

    /// <summary>
    /// Entries with grime of 0.9 or more go through neglect at that strength: at 1.2, as in Rust,
    /// full soot leaves 1 - 0.55 * 1.2 = 0.34 of the colour. Grime in corners is mixed in with a
    /// share of up to 0.75 * grime, and Lerp does not clamp, so values over 1.33 would push the
    /// colour past the dirt tone. Root, Pod and Plasma have softness or light and skip all this;
    /// PlatformDeck at 0.22 is weathered lightly, without neglect.
    /// </summary>
    public static readonly Material
        Canvas = new("#665A45", 0.95f, grime: 1.1f),
        CanvasDark = new("#544B3B", 0.95f, grime: 1.1f),
        Rust = new("#6B4534", 0.85f, 0.2f, 0.9f, pattern: Pattern.Burnt, second: "#2A1E1A", grime: 1.2f),
        Charred = new("#2B2725", 0.9f, 0.1f, 0.8f, grime: 1.2f),
        Crate = new("#555040", 0.7f, wear: 0.6f, grime: 1f),
        FadedRed = new("#6B3A31", 0.8f, wear: 0.7f, grime: 1.1f),
        FadedAmber = new("#86683C", 0.8f, wear: 0.7f, grime: 1.1f),
        FadedBlue = new("#38434C", 0.8f, wear: 0.5f, grime: 1.1f),
        FadedWhite = new("#86847C", 0.8f, wear: 0.7f, grime: 1.1f),
        Scrap = new("#5A3F33", 0.9f, grime: 1.2f),
        Root = new("#3E2B3C", 0.85f, pattern: Pattern.Flesh, second: "#231A26", softness: 0.15f),
        Pod = new("#567A3A", 0.45f, light: 0.05f, pattern: Pattern.Sac, second: "#3A2440", softness: 0.6f),
        OldBone = new("#7E745F", 0.75f, grime: 0.9f),
        PlatformDeck = new("#262E36", 0.6f, 0.12f, 0.45f, pattern: Pattern.Deck, scale: 0.2f, grime: 0.22f),
        // Dark below its own light, so that it keeps its blue in the sun.
        Plasma = new("#0C2A3C", 0.3f, light: 1.25f, pattern: Pattern.Energy);

    // A colour for each family of towers, which tells them apart from far above.
    public static readonly Material
        Ochre = new("#E8A01C", 0.45f, wear: 0.7f, pattern: Pattern.Panels, scale: 0.2f, grime: 0.35f),
        OchrePlain = new("#E8A01C", 0.45f, wear: 0.7f, grime: 0.35f),
        Crimson = new("#C22C1C", 0.42f, wear: 0.6f, pattern: Pattern.Panels, scale: 0.2f, grime: 0.35f),
        CrimsonPlain = new("#C22C1C", 0.42f, wear: 0.6f, grime: 0.35f),
        Teal = new("#1585A8", 0.42f, wear: 0.6f, pattern: Pattern.Panels, scale: 0.2f, grime: 0.35f),
        TealPlain = new("#1585A8", 0.42f, wear: 0.6f, grime: 0.35f),
        Olive = new("#6F8A2C", 0.5f, wear: 0.7f, pattern: Pattern.Panels, scale: 0.2f, grime: 0.35f),
        OlivePlain = new("#6F8A2C", 0.5f, wear: 0.7f, grime: 0.35f),
        Orange = new("#F0701E", 0.42f, wear: 0.6f, grime: 0.35f);
}
