/*
 * Builds a listing ship and ten containers strewn along its side, all in one Model. A single m.at
 * tilts everything that ship draws, and bow cuts the same pointed front into both layers of the
 * hull. Loose containers come from container, while the cargo on deck is made of simpler boxes
 * inside ship. One Random with a fixed seed goes to ship first and to the loose containers after
 * it, so a change to the draws for the cargo also tilts those on the ground differently.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A ship that took the shelf for deep water. What it carried lies from its side to the dock.</summary>
public static class StrandedFreighter
{
    private static readonly Material
        Hull = new("#7A4230", 0.85f, 0.15f, 0.6f, pattern: Pattern.Panels, scale: 0.4f, grime: 1.3f),
        Keel = new("#33302E", 0.8f, 0.1f, 0.6f, pattern: Pattern.Panels, scale: 0.5f, grime: 1.2f),
        Planking = new("#4E5450", 0.85f, wear: 0.6f, pattern: Pattern.Panels, scale: 0.3f, grime: 1.2f),
        House = new("#A09C90", 0.75f, wear: 0.8f, pattern: Pattern.Panels, scale: 0.26f, grime: 1.2f);

    /// <summary>
    /// Rust stands here twice and so comes up twice as often. Both users take the index modulo the
    /// length, so the list may grow or shrink but not be empty.
    /// </summary>
    private static readonly Material[] paints = [FadedBlue, FadedRed, Rust, FadedAmber, FadedWhite, Rust];

    public static Model build(float facing)
    {
        var m = new Model(facing);
        var random = new Random(9);
        m.at(0, 0.02f, 0, 0, -2, 9, () => ship(m, random));
        (float X, float Z, float Yaw)[] lost =
            [(1.3f, 0.8f, 20), (1.45f, -0.15f, 75), (1.35f, 1.75f, 130), (2.05f, 0.45f, 160), (2.2f, 1.5f, 50), (2.15f, -0.75f, 15), (2.95f, 0.95f, 100), (3.1f, -0.2f, 35), (1.5f, -1.6f, 110), (1.85f, 2.55f, 165)];
        // With six paints, i * 5 steps backwards through the list: 0, 5, 4, 3 and so on.
        // Containers 1, 4 and 7 are open.
        for (var i = 0; i < lost.Length; i++)
            m.at(lost[i].X, 0.1f, lost[i].Z, lost[i].Yaw, random.Next(16) - 8, random.Next(20) - 10, () => container(m, paints[i * 5 % paints.Length], i % 3 == 1));

        return m;
    }

    private static void ship(Model m, Random random)
    {
        m.blend(0, () =>
        {
            m.wedge(Keel, 0, 0.14f, 0, 0.72f, 0.2f, 3.1f, 0.88f, 3.25f, 0, 0.03f);
            bow(m, 0.14f);
        });
        m.blend(0, () =>
        {
            m.wedge(Hull, 0, 0.58f, 0, 0.88f, 0.25f, 3.25f, 0.98f, 3.4f, 0, 0.03f);
            // The cut starts at 0.73 and the hull ends at 0.83, which leaves a low bulwark; the
            // deck plate added later has its top at 0.73, level with the floor of the cut.
            m.box(Planking, 0, 0.86f, 0, 0.9f, 0.13f, 3.3f, 0.01f, Join.Cut);
            bow(m, 0.6f);
            // The tear in its side.
            m.ball(Charred, 1.0f, 0.45f, 0.7f, 0.3f, 0.24f, 0.55f, Join.Cut);
            m.box(Charred, 0.98f, 0.62f, 0.2f, 0.2f, 0.2f, 0.22f, 0.01f, Join.Cut);
        });
        // These plates use the pivot and angle of bow, and their outer face, at local x = -0.06,
        // is the face that its cut leaves. Change both together.
        m.both(_ => m.at(0.5f, 0.76f, 2.85f, -29, 0, 0, () => m.box(Hull, -0.09f, 0, -0.1f, 0.03f, 0.12f, 0.84f)));
        m.box(Planking, 0, 0.7f, -0.2f, 0.84f, 0.03f, 2.9f);
        m.wedge(Planking, 0, 0.82f, 2.45f, 0.34f, 0.08f, 0.3f, 0.26f, 0.24f);
        m.cylinder(Gunmetal, 0, 0.95f, 2.45f, 0.12f, 0.07f);
        m.rod(Steel, v(0, 0.9f, 2.25f), v(0, 1.75f, 2.2f), 0.035f);

        // Cargo in rows that have begun to slide.
        for (var row = 0; row < 5; row++)
            for (var i = 0; i < 3; i++)
                for (var layer = 0; layer < 2; layer++)
                {
                    // Upper boxes are missing two times in five; lower ones take no draw here,
                    // because && stops first. The gap at i = 2 in rows 2 and 3 lies beside the
                    // tear in the hull.
                    if ((layer == 1 && random.Next(5) < 2) || (i == 2 && row is 2 or 3)) continue;
                    // Row 0 can't slip, and row 4 slips by less than 0.2. The draw is made for row
                    // 0 as well.
                    var slip = 0.05f * row * random.NextSingle();
                    // Layers are 0.235 apart and a box is 0.23 high, so stacked ones almost touch.
                    m.at((i - 1) * 0.5f + slip, 0.84f + layer * 0.235f, -0.95f + row * 0.66f, random.Next(8) - 4, 0, 0, () =>
                    {
                        m.box(paints[(row * 3 + i * 2 + layer) % paints.Length], 0, 0, 0, 0.23f, 0.115f, 0.3f, 0.012f);
                        for (var k = -2; k < 3; k++) m.box(Charred, 0, 0.112f, k * 0.11f, 0.21f, 0.007f, 0.01f, 0.002f);
                    });
                }

        m.box(House, 0, 0.98f, -2.25f, 0.74f, 0.26f, 0.62f, 0.02f);
        m.box(House, 0, 1.38f, -2.2f, 0.6f, 0.15f, 0.46f, 0.02f);
        m.box(House, 0, 1.62f, -2.1f, 0.84f, 0.1f, 0.3f, 0.02f);
        m.box(Black, 0, 1.63f, -1.8f, 0.7f, 0.05f, 0.012f, 0.004f);
        m.box(Black, 0, 1.4f, -1.73f, 0.5f, 0.04f, 0.012f, 0.004f);
        m.prism(FadedRed, 0, 1.68f, -2.72f, 8, 0.22f, 0.19f, 0.3f);
        m.cylinder(Black, 0, 1.99f, -2.72f, 0.15f, 0.012f);
        m.rod(Steel, v(0.3f, 1.7f, -2.1f), v(0.3f, 2.35f, -2.1f), 0.02f);
        m.both(_ =>
        {
            // Thirteen posts 0.36 apart end at z = 1.12, where the rail ends.
            for (var i = 0; i < 13; i++) m.rod(Steel, v(0.93f, 0.82f, -3.2f + i * 0.36f), v(0.93f, 0.95f, -3.2f + i * 0.36f), 0.009f);
            m.rod(Steel, v(0.93f, 0.95f, -3.2f), v(0.93f, 0.95f, 1.12f), 0.009f);
            m.horn(FadedAmber, v(0.66f, 1.28f, -2.6f), v(0.66f, 1.34f, -2.3f), v(0.66f, 1.28f, -1.95f), 0.08f, 0.05f);
        });
    }

    /// <summary>
    /// Each box slices one side off at 29 degrees, and with its mirror image leaves a point. It has
    /// to be called inside the blend of the hull it cuts.
    /// </summary>
    private static void bow(Model m, float height) => m.both(_ => m.at(0.5f, height, 2.85f, -29, 0, 0, () => m.box(Hull, 0.94f, 0, 0, 1, 0.6f, 1.9f, 0.01f, Join.Cut)));

    private static void container(Model m, Material paint, bool isOpen)
    {
        m.blend(0, () =>
        {
            m.box(paint, 0, 0, 0, 0.23f, 0.13f, 0.42f, 0.012f);
            // The cut runs from z = 0.05 past the end at 0.42 and through the roof, but leaves
            // side walls of 0.03.
            if (isOpen) m.box(Charred, 0, 0.02f, 0.25f, 0.2f, 0.12f, 0.2f, 0.005f, Join.Cut);
        });
        for (var k = -3; k < 4; k++) m.both(_ => m.box(Charred, 0.228f, 0, k * 0.115f, 0.006f, 0.11f, 0.009f, 0.002f));
        // An open container has roof ribs only for k = -3 to -1, since the others would hang over
        // or beside the hole.
        for (var k = -3; k < (isOpen ? 0 : 4); k++) m.box(Charred, 0, 0.127f, k * 0.115f, 0.21f, 0.006f, 0.009f, 0.002f);
    }
}
