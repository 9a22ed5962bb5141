/*
 * Bakes the command centre as a set of clips: two armour levels through four stages of damage, a
 * radar that opens and turns, a cover that closes, and steam. Nearly everything goes through
 * building(), which adds apron, block, gate, roof, bridge and clutter to a new model, then plating
 * and wounds where asked. The radar is left out there and added by withRadar(), while cover()
 * makes a model without the building. The parts share one set of coordinates, with the gate toward
 * positive z, so moving one often means moving what stands on it.
 */
using Redoubt.Studio.Effects;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The building that everything is about: a worn bunker with a lit bridge, a gate, and a radar that keeps turning.</summary>
public static partial class CommandCentre
{
    /// <summary>Of the gun's mount above the gate.</summary>
    private const float GunHeight = 0.70f, GunPlace = 0.66f;

    /// <summary>
    /// What scorch() puts in place of three kinds of armour at the last stage of damage.
    /// </summary>
    private static readonly Material SootyArmour = new("#5A544C", 0.8f, wear: 0.7f, pattern: Pattern.Panels, scale: 0.46f, grime: 1.3f);

    /// <summary>
    /// The Pipe point is where the copper pipe of block() leaves its tank, on the side of negative
    /// x, and has to move with it. RadarTurn starts at yaw 28 and fully open, just as RadarOpen
    /// ends, and comes back to the same view after 360 degrees. Uncover finds its frames by the
    /// name "Cover", so the two strings must agree. In a damage clip, times of 0, 1/3, 2/3 and 1
    /// round to damage 0, 1, 2 and 3.
    /// </summary>
    public static ArtSet set() => new("CommandCentre")
    {
        Points = { ["Gun"] = new(0, GunHeight, GunPlace), ["Pipe"] = new(-1.30f, 0.58f, 0.15f) },
        Clips =
        [
            damaged("Level1", 1),
            damaged("Level2", 2),
            new()
            {
                Name = "RadarOpen", Facings = 1, Frames = 10, FramesPerSecond = 12, HasShadow = false,
                Build = (_, time) => withRadar(28, step(time, 0, 1)), Behind = _ => building(),
            },
            new()
            {
                Name = "RadarTurn", Facings = 1, Frames = 30, FramesPerSecond = 10, Loops = true, HasShadow = false,
                Build = (_, time) => withRadar(28 + 360 * time, 1), Behind = _ => building(),
            },
            new() { Name = "Cover", Facings = 1, Frames = 14, FramesPerSecond = 14, Build = (_, time) => cover(time) },
            new() { Name = "Uncover", Reversed = "Cover", FramesPerSecond = 14 },
            .. Steam.clips("Steam"),
        ],
    };

    /// <summary>Intact, hurt, badly hurt and destroyed.</summary>
    private static Clip damaged(string name, int level) =>
        new() { Name = name, Facings = 1, Frames = 4, Build = (_, time) => building(level, (int)MathF.Round(time * 3)) };

    /// <summary>
    /// Starts from the same undamaged first level that the radar clips give as Behind, so the radar
    /// is all that differs between the two. In radar() the two nested pitches add up: 88 - 90 = -2
    /// degrees when closed, which leaves the dish nearly level, and 44 - 90 = -46 when open.
    /// </summary>
    private static Model withRadar(float yaw, float open)
    {
        var m = building();
        radar(m, yaw, open);
        return m;
    }

    /// <summary>
    /// The bridge sits in two nested shifts that cancel out along x and z, so it tilts about its
    /// own axis at (-0.40, -0.12) and not about the middle of the building. It rolls by 5 degrees
    /// at damage 2. At damage 3 it rolls by 24, pitches by 14 and sinks by 1.04 - 0.86 = 0.18, with
    /// the pivot near the height of the roof. Whoever moves the bridge has to change these shifts
    /// too.
    /// </summary>
    private static Model building(int level = 1, int damage = 0)
    {
        // Repaint has to be set before the first part is added, so that scorch() gets to see them
        // all. An intact building needs none.
        var m = new Model(180) { Repaint = damage == 0 ? null : material => scorch(material, damage) };
        apron(m);
        block(m);
        gate(m);
        roof(m);
        // Its supports give way one after another.
        m.at(-0.40f, damage == 3 ? 0.86f : 0, -0.12f, 0, damage == 3 ? 14 : 0, damage switch { 2 => 5, 3 => 24, _ => 0 }, () =>
            m.at(0.40f, damage == 3 ? -1.04f : 0, 0.12f, 0, 0, 0, () => bridge(m)));
        clutter(m);
        // Comes before Repaint is cleared, so the extra armour burns along with the rest.
        if (level == 2) plating(m);
        // Cleared before the wounds, which bring their own colours. Otherwise the Weathered pieces
        // of rubble would turn into SootyArmour at damage 3.
        m.Repaint = null;
        if (damage > 0) wounds(m, damage);
        return m;
    }

    /// <summary>A second layer of armour with towers at its corners.</summary>
    private static void plating(Model m)
    {
        // Written for one side and mirrored to the other along x; the side tells the halves apart,
        // here for the colour of the lamp on the rear tower.
        m.both(side =>
        {
            m.wedge(Armour, 0.86f, 0.30f, 0.83f, 0.30f, 0.19f, 0.07f, 0.27f, 0.035f, -0.05f, 0.02f);
            m.box(Red, 0.86f, 0.40f, 0.868f, 0.22f, 0.022f, 0.015f, 0.005f);
            m.prism(Armour, 1.20f, 0.56f, 0.48f, 8, 0.25f, 0.19f, 0.44f, 0.03f);
            m.prism(GraphiteLarge, 1.20f, 1.03f, 0.48f, 8, 0.22f, 0.24f, 0.05f, 0.02f);
            m.cylinder(AmberLamp, 1.20f, 1.10f, 0.48f, 0.07f, 0.03f, 0.012f);
            m.prism(Armour, 1.20f, 0.62f, -0.68f, 8, 0.25f, 0.19f, 0.50f, 0.03f);
            m.prism(GraphiteLarge, 1.20f, 1.15f, -0.68f, 8, 0.22f, 0.24f, 0.05f, 0.02f);
            m.ball(side > 0 ? CyanLamp : RedLamp, 1.20f, 1.24f, -0.68f, 0.045f);
            m.wedge(ArmourPlain, 1.235f, 0.44f, -0.10f, 0.045f, 0.28f, 0.36f, 0.03f, 0.32f, 0, 0.015f);
            m.box(Amber, 1.0f, 0.955f, -0.12f, 0.03f, 0.02f, 0.42f, 0.006f);
        });
    }

    /// <summary>
    /// Steel walls come up around the building and a roof closes above it. Its back is left out, as it would be drawn over the
    /// building.
    /// </summary>
    private static Model cover(float time)
    {
        var m = new Model(180);
        // The walls rise until 0.55 and the roof starts at 0.45, so the two movements overlap.
        // Boxes are given by their middle and half their size: with half as both height and half
        // height the wall stands on the ground, and its top goes from 0.10 to 2 * 0.88 = 1.76.
        float rise = step(time, 0, 0.55f), close = step(time, 0.45f, 1), half = 0.05f + 0.83f * rise;
        m.box(GraphiteLarge, 0, half, 1.13f, 1.60f, half, 0.05f, 0.02f);
        m.both(_ =>
        {
            m.box(GraphiteLarge, 1.58f, half, 0, 0.05f, half, 1.15f, 0.02f);
            for (var i = 0; i < 4; i++) m.wedge(Armour, 0.2f + i * 0.39f, half, 1.20f, 0.16f, half * 0.88f, 0.04f, 0.15f, 0.025f, -0.01f, 0.015f);
            m.box(Hazard, 0.80f, half * 2 - 0.02f, 1.20f, 0.79f, 0.045f, 0.03f, 0.01f);
            m.ball(AmberLamp, 1.56f, half * 2 + 0.02f, 1.14f, 0.05f);
            // Before the roof starts, its panels would have no width.
            if (close <= 0) return;
            // Middle and half width change together, so the outer edge stays at 1.56 while the
            // inner one moves from there to 1.56 - 2 * 0.78 = 0, where it meets its mirror image.
            m.box(ArmourLarge, 1.56f - 0.78f * close, half * 2 + 0.02f, 0, 0.78f * close, 0.035f, 1.12f, 0.02f);
            // The leading edge of the panel: closed, its middle is at 0.04 and its half width is
            // 0.04, so the two stripes touch in the middle as well.
            m.box(Hazard, 1.60f - 1.56f * close, half * 2 + 0.06f, 0, 0.04f, 0.012f, 1.08f, 0.004f);
            for (var i = 0; i < 3; i++) m.box(Slats, 1.56f - 0.78f * close, half * 2 + 0.06f, -0.65f + i * 0.65f, 0.45f * close, 0.015f, 0.14f, 0.008f);
        });
        return m;
    }

    private static void apron(Model m)
    {
        m.wedge(ConcreteDark, 0, 0.06f, 0, 1.55f, 0.07f, 1.12f, 1.50f, 1.07f);
        m.both(_ =>
        {
            m.box(CyanLamp, 1.40f, 0.135f, 1.0f, 0.05f, 0.012f, 0.012f, 0.004f);
            m.box(CyanLamp, 0.75f, 0.135f, 1.0f, 0.05f, 0.012f, 0.012f, 0.004f);
            // The slab ends at 0.06 + 0.07 = 0.13. What is painted or bolted on it reaches a
            // little higher, here 0.105 + 0.029 = 0.134, or it would vanish in the concrete.
            m.box(Hazard, 1.42f, 0.105f, 0.55f, 0.03f, 0.029f, 0.35f, 0.003f);
            // Drains, and plates bolted over cracks.
            m.box(Slats, 1.05f, 0.105f, 0.86f, 0.16f, 0.032f, 0.05f, 0.004f);
            m.box(WeatheredDark, 0.58f, 0.105f, 0.90f, 0.09f, 0.034f, 0.07f, 0.006f);
        });
        // Lit edges and painted lanes, seen from far away.
        m.both(_ =>
        {
            for (var i = 0; i < 4; i++) m.ball(i % 2 == 0 ? AmberLamp : CyanLamp, 1.47f, 0.14f, -0.9f + i * 0.42f, 0.026f);
            m.box(Amber, 0.47f, 0.107f, 0.93f, 0.012f, 0.029f, 0.13f, 0.003f);
        });
        // Outside the mirrored parts, so that this plate is on one side only.
        m.box(Deck, -1.18f, 0.105f, 0.70f, 0.12f, 0.034f, 0.09f, 0.006f);
    }

    private static void block(Model m)
    {
        m.wedge(ArmourLarge, 0, 0.46f, -0.10f, 1.22f, 0.36f, 0.80f, 1.06f, 0.64f, -0.03f, 0.04f);
        m.wedge(GraphiteLarge, 0, 0.20f, -0.10f, 1.27f, 0.10f, 0.85f, 1.235f, 0.815f, 0, 0.03f);
        m.both(side =>
        {
            m.wedge(Weathered, 1.16f, 0.36f, 0.42f, 0.16f, 0.30f, 0.26f, 0.10f, 0.16f, -0.05f, 0.03f);
            m.wedge(Weathered, 1.16f, 0.36f, -0.60f, 0.16f, 0.30f, 0.24f, 0.10f, 0.16f, 0.03f, 0.03f);
            m.box(Slats, 0.78f, 0.45f, 0.69f, 0.17f, 0.13f, 0.05f, 0.015f);
            m.box(AmberLamp, 1.16f, 0.50f, 0.655f, 0.035f, 0.05f, 0.012f, 0.006f);
            m.box(WeatheredDark, 0.74f, 0.68f, 0.615f, 0.29f, 0.070f, 0.055f);
            m.box(Windows, 0.74f, 0.68f, 0.632f, 0.265f, 0.046f, 0.055f, 0.006f);
            m.box(Amber, 0.74f, 0.775f, 0.605f, 0.30f, 0.014f, 0.03f, 0.006f);
            // Tanks and pipes along the sides.
            m.rod(Gunmetal, v(1.30f, 0.15f, 0.15f), v(1.30f, 0.55f, 0.15f), 0.075f);
            // One tank of the four is red, so the two sides don't look like mirror images.
            m.rod(side > 0 ? Red : Gunmetal, v(1.30f, 0.15f, -0.10f), v(1.30f, 0.55f, -0.10f), 0.075f);
            // Its upper end at the tank is the Pipe point of set(), mirrored.
            m.rod(Copper, v(1.30f, 0.58f, 0.15f), v(1.02f, 0.72f, 0.10f), 0.024f);
            m.rod(Copper, v(1.30f, 0.58f, -0.10f), v(1.02f, 0.72f, -0.12f), 0.024f);
            m.cylinder(Amber, 1.30f, 0.42f, 0.15f, 0.079f, 0.016f, 0.005f);
        });
        // Armour welded on after earlier fights.
        m.at(-0.50f, 0.36f, 0.735f, 0, 12, 7, () => m.box(Deck, 0, 0, 0, 0.13f, 0.11f, 0.018f, 0.008f));
        // These patches are placed one by one and not mirrored, each with a roll of its own, which
        // breaks the symmetry of the block.
        m.at(0.98f, 0.34f, 0.735f, 0, 12, -5, () => m.box(WeatheredDark, 0, 0, 0, 0.10f, 0.13f, 0.018f, 0.008f));
        m.at(-0.99f, 0.30f, 0.745f, 0, 12, 3, () => m.box(Red, 0, 0, 0, 0.07f, 0.09f, 0.016f, 0.008f));
    }

    private static void gate(Model m)
    {
        m.blend(0, () =>
        {
            m.wedge(WeatheredDark, 0, 0.34f, 0.72f, 0.46f, 0.28f, 0.20f, 0.40f, 0.12f, -0.02f, 0.03f);
            // Cuts the opening out of the frame. The group keeps frame and cut together.
            m.box(Black, 0, 0.27f, 0.90f, 0.29f, 0.20f, 0.10f, 0.01f, Join.Cut);
        });
        // The door, as wide and high as the opening and set at its back. It comes after the group,
        // so it isn't among the parts that are cut.
        m.box(Slats, 0, 0.27f, 0.80f, 0.29f, 0.20f, 0.03f, 0.005f);
        // The top of the mount is at GunHeight - 0.05 + 0.05, exactly the height of the Gun point,
        // so a gun placed there stands on it. Both use the same constants and move together.
        m.cylinder(WeatheredDark, 0, GunHeight - 0.05f, GunPlace, 0.33f, 0.05f);
        m.cylinder(Deck, 0, GunHeight - 0.01f, GunPlace, 0.28f, 0.012f, 0.005f);
        m.box(Hazard, 0, 0.545f, 0.875f, 0.33f, 0.035f, 0.03f, 0.008f);
        m.box(Deck, 0, 0.135f, 1.0f, 0.36f, 0.02f, 0.16f, 0.01f);
        m.both(_ =>
        {
            m.ball(RedLamp, 0.40f, 0.56f, 0.87f, 0.034f);
            // Floodlights over the gate.
            m.box(GraphitePlain, 0.22f, 0.635f, 0.87f, 0.075f, 0.035f, 0.035f);
            m.box(AmberLamp, 0.22f, 0.630f, 0.90f, 0.058f, 0.022f, 0.014f, 0.005f);
            m.box(Hazard, 0.40f, 0.145f, 1.0f, 0.035f, 0.025f, 0.15f, 0.008f);
            m.rod(Gunmetal, v(0.40f, 0.15f, 0.90f), v(0.40f, 0.48f, 0.87f), 0.022f);
        });
    }

    private static void roof(Model m)
    {
        m.wedge(Deck, 0, 0.845f, -0.13f, 1.0f, 0.035f, 0.60f, 0.98f, 0.58f, 0, 0.015f);
        m.both(_ =>
        {
            m.box(WeatheredDark, 0.985f, 0.90f, -0.13f, 0.018f, 0.035f, 0.56f, 0.008f);
            m.ball(AmberLamp, 0.94f, 0.90f, 0.42f, 0.024f);
        });
        m.box(WeatheredDark, 0, 0.90f, 0.455f, 0.95f, 0.030f, 0.016f, 0.008f);
        // The foot of the radar's mast. Its x and z are those at which radar() places the dish, so
        // they have to change together.
        m.prism(WeatheredDark, 0.50f, 0.96f, -0.12f, 8, 0.27f, 0.20f, 0.10f);
        m.cylinder(Gunmetal, 0.50f, 1.12f, -0.12f, 0.10f, 0.10f, 0.01f);
    }

    private static void bridge(Model m)
    {
        // Modelled where it stands when intact; the middle at x -0.40 and z -0.12 is the axis
        // about which building() tilts it.
        m.prism(GraphiteLarge, -0.40f, 1.02f, -0.12f, 8, 0.42f, 0.37f, 0.16f, 0.03f);
        m.prism(Windows, -0.40f, 1.25f, -0.12f, 8, 0.37f, 0.41f, 0.085f, 0.01f);
        // The shift moves the middle of the ring to the bridge's axis. Eight posts are 45 degrees
        // apart, and the start of 22.5 turns them by half a step.
        m.at(-0.40f, 0, -0.12f, 0, 0, 0, () => m.ringed(8, 0.415f, _ => m.rod(Gunmetal, v(0, 1.16f, -0.02f), v(0, 1.34f, 0.025f), 0.016f), 22.5f));
        m.prism(ArmourLarge, -0.40f, 1.385f, -0.12f, 8, 0.43f, 0.33f, 0.05f, 0.03f);
        m.cylinder(Amber, -0.40f, 1.425f, -0.12f, 0.17f, 0.015f, 0.006f);
        m.cylinder(WeatheredDark, -0.40f, 1.45f, -0.12f, 0.12f, 0.03f, 0.01f);
        m.rod(Steel, v(-0.62f, 1.38f, -0.22f), v(-0.62f, 1.95f, -0.22f), 0.016f);
        m.ball(RedLamp, -0.62f, 1.96f, -0.22f, 0.045f);
        m.cylinder(AmberLamp, -0.40f, 1.50f, -0.12f, 0.055f, 0.035f, 0.015f);
        m.rod(Steel, v(-0.70f, 1.75f, -0.22f), v(-0.54f, 1.75f, -0.22f), 0.011f);
        m.rod(Steel, v(-0.68f, 1.62f, -0.22f), v(-0.56f, 1.62f, -0.22f), 0.011f);
        m.rod(Steel, v(-0.24f, 1.40f, -0.30f), v(-0.22f, 1.72f, -0.33f), 0.010f);
    }

    private static void clutter(Model m)
    {
        m.box(Slats, 0.02f, 0.93f, 0.22f, 0.10f, 0.06f, 0.12f);
        // Three vents, each in a group of its own with the cut that hollows it.
        foreach (var (x, z) in new[] { (0.84f, 0.27f), (0.84f, -0.52f), (-0.88f, 0.30f) })
            m.blend(0, () =>
            {
                m.cylinder(Gunmetal, x, 0.91f, z, 0.085f, 0.05f);
                m.cylinder(Black, x, 0.97f, z, 0.062f, 0.03f, 0.005f, Join.Cut);
            });
        m.rod(Copper, v(0.12f, 0.89f, 0.30f), v(0.74f, 0.89f, 0.30f), 0.022f);
        m.rod(Copper, v(0.12f, 0.89f, 0.25f), v(0.60f, 0.89f, 0.25f), 0.016f);
        m.box(Blue, -0.10f, 0.92f, 0.33f, 0.07f, 0.045f, 0.06f, 0.01f);
        m.box(Amber, -0.84f, 0.905f, 0.08f, 0.06f, 0.03f, 0.05f, 0.01f);
        // Supplies beside the gate.
        m.at(-0.72f, 0.125f, 0.90f, 14, 0, 0, () =>
        {
            m.box(Blue, 0, 0.07f, 0, 0.11f, 0.07f, 0.075f, 0.012f);
            // The strap is 0.003 larger than the crate in height and depth, so it shows on the
            // outside all around.
            m.box(Amber, 0, 0.07f, 0, 0.018f, 0.073f, 0.078f, 0.012f);
        });
        m.at(-0.95f, 0.125f, 0.88f, -20, 0, 0, () => m.box(Blue, 0, 0.055f, 0, 0.08f, 0.055f, 0.06f));
        m.cylinder(Red, 1.17f, 0.21f, 0.88f, 0.055f, 0.085f, 0.012f);
        m.cylinder(Gunmetal, 1.17f, 0.21f, 0.88f, 0.058f, 0.010f, 0.004f);
        m.cylinder(Amber, 1.29f, 0.21f, 0.84f, 0.055f, 0.085f, 0.012f);
        m.cylinder(Gunmetal, 1.29f, 0.21f, 0.84f, 0.058f, 0.010f, 0.004f);
    }

    /// <summary>Closed, the dish lies face up on its mast; open, it looks out over the field.</summary>
    private static void radar(Model m, float yaw, float open) => m.at(0.50f, 1.28f, -0.12f, yaw, 88 - 44 * open, 0, () =>
        m.at(0, 0, 0.02f, 0, -90, 0, () =>
        {
            // Up is where the dish looks.
            m.blend(0, () =>
            {
                // The shell is what remains of a flat ball after a smaller one, set 0.08 higher,
                // is taken out of it. At the bottom it is -0.03 + 0.14 = 0.11 thick, and it thins
                // toward the rim.
                m.ball(ArmourPlain, 0, 0.10f, 0, 0.50f, 0.24f, 0.50f);
                m.ball(Deck, 0, 0.18f, 0, 0.47f, 0.21f, 0.47f, Join.Cut);
                // Takes away everything above 0.35 - 0.235 = 0.115, which makes the open rim. The
                // amber ring below lies at the same height and covers the edge.
                m.box(ArmourPlain, 0, 0.35f, 0, 0.8f, 0.235f, 0.8f, 0.0f, Join.Cut);
            });
            m.ring(Amber, 0, 0.115f, 0, 0.478f, 0.018f);
            // With a radius of 0 the ring only turns its parts: three struts from near the rim
            // that meet in front of the dish and hold the receiver.
            m.ringed(3, 0, _ => m.rod(Gunmetal, v(0, 0.06f, 0.37f), v(0, 0.41f, 0.02f), 0.013f), 30);
            m.limb(Steel, v(0, 0.35f, 0), v(0, 0.44f, 0), 0.042f, 0.028f);
            m.ball(CyanLamp, 0, 0.35f, 0, 0.037f);
            m.ringed(6, 0, _ => m.rod(WeatheredDark, v(0, -0.10f, 0.10f), v(0, 0.05f, 0.44f), 0.013f));
            m.cylinder(Gunmetal, 0, -0.13f, 0, 0.12f, 0.06f, 0.02f);
        }));
}
