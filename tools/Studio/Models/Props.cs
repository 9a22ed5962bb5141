/*
 * Turns each prop kind into a clip and holds the shapes of the man-made ones. The delegates made
 * in set call build, which picks a method by kind and runs it on a fresh Model, so nothing carries
 * over from one facing to the next. Other parts of this partial class supply further methods of
 * the same form, Model in and nothing out. Parts that rest on or fit into each other are matched
 * by hand-set numbers, so a change to one often calls for a change to its neighbour.
 */
using Redoubt.Content.Grounds;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What people and aliens left lying on a battlefield. Each kind is one clip, named like it.</summary>
public static partial class Props
{
    /// <summary>
    /// Kinds for which Stores.has is true get no clip here. The clip takes its name from the enum
    /// member, so renaming a member renames the clip. A kind that the facings switch does not list
    /// gets four.
    /// </summary>
    public static ArtSet set() => new("Props")
    {
        PixelsPerUnit = 120,
        Clips = [.. Enum.GetValues<PropKind>().Where(kind => !Stores.has(kind)).Select(kind => new Clip
        {
            Name = kind.ToString(),
            Facings = kind switch
            {
                PropKind.Burrow or PropKind.Campfire => 1,
                PropKind.Pipeline or PropKind.PitFrame or PropKind.Barrier or PropKind.Sandbags or PropKind.Wreck or PropKind.Container => 8,
                _ => 4,
            },
            SingleAngle = kind == PropKind.Burrow ? 245 : 205,
            Build = (facing, _) => build(kind, facing),
        })],
    };

    public static Model build(PropKind kind, float facing)
    {
        var m = new Model(facing);
        // Whatever is not listed falls through to eggs, so a new kind needs its own line here to
        // get a shape of its own.
        Action<Model> parts = kind switch
        {
            PropKind.Crates => crates,
            PropKind.Barrels => barrels,
            PropKind.Lamp => lamp,
            PropKind.Sandbags => sandbags,
            PropKind.Barrier => barrier,
            PropKind.Wreck => wreck,
            PropKind.Antenna => antenna,
            PropKind.Cables => cables,
            PropKind.LandingPad => landingPad,
            PropKind.Bones => bones,
            PropKind.Ribs => ribs,
            PropKind.Skull => skull,
            PropKind.Growth => growth,
            PropKind.Container => container,
            PropKind.Pump => pump,
            PropKind.Cart => cart,
            PropKind.Crystals => crystals,
            PropKind.Spire => spire,
            PropKind.Pipeline => pipeline,
            PropKind.PitFrame => pitFrame,
            PropKind.Burrow => burrow,
            PropKind.Campfire => campfire,
            _ => eggs,
        };
        parts(m);
        return m;
    }

    /// <summary>
    /// Here y is the height of the foot, and all but the bevels grows with size. The bands are
    /// slightly larger than the box, 0.725 against 0.7 in half height, or they would vanish inside
    /// it.
    /// </summary>
    private static void crate(Model m, Material paint, float x, float y, float z, float size, float yaw) => m.at(x, y, z, yaw, 0, 0, () =>
    {
        m.box(paint, 0, size * 0.72f, 0, size * 1.15f, size * 0.7f, size * 0.85f, 0.012f);
        m.box(FadedAmber, 0, size * 0.72f, 0, size * 0.16f, size * 0.725f, size * 0.875f, 0.01f);
        m.both(_ => m.box(GraphitePlain, size * 1.02f, size * 0.72f, 0, size * 0.09f, size * 0.73f, size * 0.88f, 0.008f));
    });

    private static void crates(Model m)
    {
        crate(m, FadedBlue, -0.08f, 0, 0, 0.15f, 12);
        crate(m, Crate, 0.26f, 0, 0.10f, 0.12f, -24);
        // Stands on the first crate, whose top is at about 0.15 × 1.45 = 0.217. A new size there
        // needs a new y here.
        crate(m, FadedBlue, -0.07f, 0.215f, -0.01f, 0.105f, -16);
    }

    /// <summary>
    /// The yaw comes from x, −99 degrees at −0.11 and 9 at 0.01, so that barrels side by side are
    /// not turned alike.
    /// </summary>
    private static void barrel(Model m, Material paint, float x, float z) => m.at(x, 0, z, x * 900, 0, 0, () =>
    {
        m.cylinder(paint, 0, 0.13f, 0, 0.088f, 0.125f, 0.014f);
        m.cylinder(GraphitePlain, 0, 0.13f, 0, 0.093f, 0.012f, 0.005f);
        m.cylinder(GraphitePlain, 0, 0.252f, 0, 0.064f, 0.006f, 0.003f);
    });

    private static void barrels(Model m)
    {
        barrel(m, FadedRed, -0.11f, 0.02f);
        barrel(m, FadedAmber, 0.085f, 0.06f);
        barrel(m, FadedRed, 0.01f, -0.13f);
        // This one lies on its side: its centre is as high as its radius, 0.088, so it touches the
        // ground. The measures repeat those in barrel and have to change with them.
        m.at(0.26f, 0.088f, -0.10f, 28, 90, 0, () =>
        {
            m.cylinder(FadedAmber, 0, 0, 0, 0.088f, 0.125f, 0.014f);
            m.cylinder(GraphitePlain, 0, 0, 0, 0.093f, 0.012f, 0.005f);
        });
    }

    private static void lamp(Model m)
    {
        m.prism(ConcreteDark, 0, 0.03f, 0, 8, 0.11f, 0.09f, 0.035f);
        m.box(Hazard, 0, 0.12f, 0, 0.038f, 0.06f, 0.038f, 0.006f);
        m.rod(Gunmetal, v(0, 0.05f, 0), v(0, 0.78f, 0), 0.022f);
        m.rod(Gunmetal, v(0, 0.77f, 0), v(0, 0.82f, 0.16f), 0.018f);
        m.at(0, 0.82f, 0.17f, 0, 35, 0, () =>
        {
            m.box(GraphitePlain, 0, 0.01f, 0, 0.11f, 0.025f, 0.055f);
            // Reaches lower than the housing, −0.026 against −0.015, so the light shows below it.
            m.box(AmberLamp, 0, -0.012f, 0.014f, 0.092f, 0.014f, 0.048f, 0.006f);
        });
    }

    /// <summary>Three layers in a shallow bow, each bag beside the joint of those below.</summary>
    private static void sandbags(Model m)
    {
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 5 - layer; i++)
            {
                // Centres each layer on 0: places run from −2 to 2, then −1.5 to 1.5, then −1 to
                // 1. The half step that puts a bag above a joint needs the float division. At 15
                // degrees a place, the bottom layer spans −30 to 30.
                float place = i - (4 - layer) / 2f, angle = place * 15;
                var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
                // The bags stand on a circle of radius 0.78, pushed back by 0.72 so that the
                // middle one comes to z 0.06. A layer adds 0.082 while a bag is 0.094 high, so
                // they press into each other. The roll is −2, 0, 2, −1 and 1 degrees for i from 0
                // to 4.
                m.at(sin * 0.78f, 0.05f + layer * 0.082f, cos * 0.78f - 0.72f, angle, 0, (i * 7 + layer * 5) % 5 - 2, () =>
                    m.box((i + layer) % 3 == 0 ? CanvasDark : Canvas, 0, 0, 0, 0.107f, 0.047f, 0.07f, 0.044f));
            }
    }

    private static void barrier(Model m)
    {
        m.wedge(Concrete, 0, 0.06f, 0, 0.42f, 0.06f, 0.13f, 0.42f, 0.075f);
        // Starts at 0.10, inside the foot that ends at 0.12, and with the depth the foot has at
        // its top, 0.075, so the profile bends without a ledge.
        m.wedge(Concrete, 0, 0.21f, 0, 0.42f, 0.11f, 0.075f, 0.41f, 0.05f);
        m.both(_ => m.box(Hazard, 0.22f, 0.235f, 0, 0.13f, 0.045f, 0.071f, 0.004f));
        m.box(AmberLamp, 0, 0.335f, 0, 0.03f, 0.016f, 0.022f, 0.006f);
    }

    /// <summary>A burnt-out carrier on broken axles.</summary>
    private static void wreck(Model m)
    {
        // Everything fixed to the carrier shares this tilt. The loose parts are added outside it
        // and so lie on the ground.
        m.at(0, 0.02f, 0, 0, 3, -8, () =>
        {
            m.blend(0, () =>
            {
                m.wedge(Rust, 0, 0.20f, -0.05f, 0.26f, 0.11f, 0.52f, 0.22f, 0.46f, 0, 0.02f);
                // Both cuts come after the hull and before the cab, wheels and rod, which are
                // added whole once the hull is finished.
                m.box(Charred, 0, 0.34f, -0.22f, 0.17f, 0.12f, 0.26f, 0.02f, Join.Cut);
                m.ball(Charred, 0.28f, 0.28f, 0.12f, 0.13f, join: Join.Cut);
            });
            m.wedge(Rust, -0.01f, 0.38f, 0.24f, 0.21f, 0.09f, 0.17f, 0.17f, 0.10f, -0.03f, 0.02f);
            m.box(Black, 0, 0.39f, 0.385f, 0.14f, 0.045f, 0.03f, 0.01f);
            // The sides differ on purpose: one has the upright rod, the other the front wheel. The
            // wheel missing from the first side is the one lying at x 0.52.
            m.both(side =>
            {
                if (side > 0) m.rod(Gunmetal, v(0.18f, 0.33f, -0.5f), v(0.20f, 0.56f, -0.38f), 0.014f);
                m.at(0.27f, 0.10f, -0.36f, 0, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.115f, 0.045f, 0.02f));
                m.at(0.27f, 0.10f, -0.05f, 0, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.115f, 0.045f, 0.02f));
                if (side < 0) m.at(0.27f, 0.10f, 0.32f, 24, 0, 90, () => m.cylinder(Rubber, 0, 0, 0, 0.115f, 0.045f, 0.02f));
            });
        });
        // What came off.
        m.at(0.52f, 0.045f, 0.30f, 0, 8, 0, () => m.cylinder(Rubber, 0, 0, 0, 0.115f, 0.045f, 0.02f));
        m.at(-0.50f, 0.03f, -0.12f, 35, 6, 10, () => m.box(Scrap, 0, 0, 0, 0.14f, 0.012f, 0.10f, 0.006f));
    }

    /// <summary>Freight that burst when it came down: one door is off, the roof has caved in.</summary>
    private static void container(Model m)
    {
        m.at(0, 0, 0, 0, 2, 4, () =>
        {
            m.blend(0, () =>
            {
                m.box(FadedBlue, 0, 0.22f, 0, 0.23f, 0.21f, 0.52f);
                // The cut runs from z 0 to 0.60, past the container's end at 0.52, so that end is
                // open. The walls beside it stay 0.03 thick.
                m.box(Charred, 0, 0.22f, 0.30f, 0.20f, 0.18f, 0.30f, 0.005f, Join.Cut);
                // Reaches down to 0.37 from a roof at 0.43 and so leaves a hole over the hollow.
                m.ball(Charred, 0.06f, 0.47f, -0.08f, 0.17f, 0.10f, 0.2f, Join.Cut);
            });
            // The ribs stand out 0.019 from the wall. They run from z −0.42 to 0.42 in steps of
            // 0.14.
            for (var i = 0; i < 7; i++)
                m.both(_ => m.box(FadedBlue, 0.235f, 0.22f, -0.42f + i * 0.14f, 0.014f, 0.17f, 0.035f, 0.006f));
            m.both(_ => m.box(Rust, 0.22f, 0.22f, 0.52f, 0.022f, 0.215f, 0.022f, 0.006f));
            m.box(FadedAmber, 0, 0.432f, -0.38f, 0.10f, 0.006f, 0.05f, 0.003f);
        });
        m.at(0.30f, 0.03f, 0.66f, 28, 5, 0, () => m.box(FadedBlue, 0, 0, 0, 0.11f, 0.014f, 0.20f, 0.006f));
    }

    private static void pump(Model m)
    {
        m.prism(ConcreteDark, 0, 0.035f, 0, 8, 0.30f, 0.28f, 0.035f);
        // Tank, neck, valve wheel and lamp share x −0.05, and the lamp's z equals the tank's
        // radius, which puts it on the surface. Move or resize them together.
        m.cylinder(FadedBlue, -0.05f, 0.19f, 0, 0.135f, 0.13f, 0.02f);
        m.cylinder(Gunmetal, -0.05f, 0.33f, 0, 0.07f, 0.03f, 0.008f);
        m.ring(FadedRed, -0.05f, 0.39f, 0, 0.07f, 0.012f);
        m.limb(Rust, v(0.02f, 0.17f, 0), v(0.22f, 0.17f, 0), 0.05f, 0.05f);
        // Starts at the end of the first pipe with the same radius, 0.05, so the elbow has no
        // step.
        m.limb(Rust, v(0.22f, 0.17f, 0), v(0.24f, 0.05f, 0.34f), 0.05f, 0.045f);
        m.cylinder(Gunmetal, 0.13f, 0.17f, 0, 0.062f, 0.062f, 0.01f);
        m.box(AmberLamp, -0.05f, 0.22f, 0.135f, 0.03f, 0.014f, 0.008f, 0.003f);
    }

    private static void antenna(Model m)
    {
        m.prism(ConcreteDark, 0, 0.04f, 0, 6, 0.20f, 0.17f, 0.045f);
        m.box(FadedWhite, 0.09f, 0.16f, 0, 0.075f, 0.09f, 0.09f);
        m.box(CyanLamp, 0.09f, 0.20f, 0.092f, 0.035f, 0.012f, 0.006f, 0.003f);
        m.limb(Gunmetal, v(-0.05f, 0.06f, 0), v(-0.05f, 1.22f, 0), 0.028f, 0.012f);
        // Both ends draw in by 0.03 a step, so the rods stay centred on the mast at x −0.05 while
        // their half length falls from 0.14 to 0.11 and 0.08.
        for (var i = 0; i < 3; i++) m.rod(Steel, v(-0.19f + 0.03f * i, 0.72f + 0.15f * i, 0), v(0.09f - 0.03f * i, 0.72f + 0.15f * i, 0), 0.012f);
        m.at(-0.05f, 0.55f, 0.05f, 0, 62, 0, () => m.blend(0, () =>
        {
            m.ball(Armour, 0, 0.02f, 0, 0.15f, 0.07f, 0.15f);
            // A slightly smaller ball, set 0.04 higher, is cut from the first; what remains is a
            // bowl.
            m.ball(Deck, 0, 0.06f, 0, 0.135f, 0.065f, 0.135f, Join.Cut);
        }));
        m.ball(RedLamp, -0.05f, 1.24f, 0, 0.026f);
    }

    private static void cables(Model m)
    {
        for (var i = 0; i < 2; i++)
        {
            var lead = i * 0.09f;
            // The start of the cable; the loop begins at 1 because each piece joins the last point
            // to the next.
            var last = v(-0.85f, 0.012f, 0.05f + lead);
            for (var k = 1; k <= 16; k++)
            {
                var along = k / 16f;
                // The sway is multiplied by along, so the cables leave side by side and wander
                // more towards the far end. The shift by i keeps them from running parallel. A
                // height of 0.012 below the radius of 0.019 beds them into the ground.
                var next = v(-0.85f + 1.7f * along, 0.012f, 0.05f + lead + 0.15f * wave(along * 1.2f + i * 0.1f) * along);
                m.limb(i == 0 ? Rubber : CanvasDark, last, next, 0.019f, 0.019f);
                last = next;
            }
        }
        m.box(GraphitePlain, 0.05f, 0.035f, 0.02f, 0.07f, 0.035f, 0.13f);
        m.box(AmberLamp, 0.05f, 0.07f, 0.06f, 0.025f, 0.008f, 0.018f, 0.003f);
    }

    private static void landingPad(Model m)
    {
        m.prism(ConcreteDark, 0, 0.025f, 0, 8, 1.02f, 0.98f, 0.03f);
        m.prism(GraphiteLarge, 0, 0.05f, 0, 8, 0.88f, 0.87f, 0.016f, 0.006f);
        m.ring(FadedAmber, 0, 0.058f, 0, 0.62f, 0.014f);
        // Stripes alternate by index, so their number must stay even, or two alike would meet
        // where the ring closes.
        m.ringed(8, 0.93f, i => m.box(i % 2 == 0 ? Hazard : ConcreteDark, 0, 0.052f, 0, 0.20f, 0.012f, 0.035f, 0.004f), 22.5f);
        m.ringed(8, 0.99f, _ => m.ball(CyanLamp, 0, 0.062f, 0, 0.022f));
        m.both(_ => m.box(FadedWhite, 0.20f, 0.058f, 0, 0.045f, 0.012f, 0.27f, 0.003f));
        // Reaches to 0.16 on both sides, just into the bars that begin at 0.155, so the three read
        // as one letter H.
        m.box(FadedWhite, 0, 0.058f, 0, 0.16f, 0.012f, 0.045f, 0.003f);
    }
}
