/*
 * Builds the model of a tower whose two horns spread as it opens, with lightning running between
 * them. The set method hands build to TowerClips.still, and build makes a new model from facing,
 * shot and open. The horns and the arcs take their places from the same horn function, so
 * lightning meets the metal only while both use the same spread. The arcs assume a spread of 1 and
 * are therefore drawn only when open has reached 1.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The plasma gun's fourth level: an arc that climbs between two tall horns, over and over.</summary>
public static class ArcTower
{
    /// <summary>
    /// Height of the horn tips at full spread; the Muzzle point and the flash both sit 0.06 below
    /// it.
    /// </summary>
    private const float Top = 1.02f;

    public static ArtSet set() => TowerClips.set("ArcTower", 4, TowerClips.still(build, 8, 8), ("Muzzle", v(0, Top - 0.06f, 0)));

    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, TealPlain, 4);
        float rise = step(open, 0.1f, 0.8f), spread = step(open, 0.5f, 1);
        m.cylinder(Gunmetal, 0, 0.035f, 0, 0.37f, 0.035f);
        m.prism(Teal, 0, 0.12f, 0, 8, 0.35f, 0.27f, 0.06f, 0.02f);
        m.ringed(4, 0.325f, _ => m.box(CyanLamp, 0, 0.125f, 0, 0.055f, 0.024f, 0.022f, 0.008f), 45);
        // Coils and horns start 0.24 lower and come up with rise, while the base stays where it
        // is.
        m.at(0, -0.24f * (1 - rise), 0, 0, 0, 0, () =>
        {
            m.wedge(GraphitePlain, 0, 0.26f, 0, 0.26f, 0.09f, 0.15f, 0.22f, 0.11f, 0, 0.025f);
            m.box(Amber, 0, 0.30f, 0.133f, 0.10f, 0.018f, 0.012f, 0.005f);
            m.both(_ =>
            {
                m.at(0.17f, 0, 0, 0, 0, 0, () => PlasmaGun.coil(m, 0.088f, 0.36f, 5));
                m.ball(Steel, 0.17f, 0.60f, 0, 0.07f);
            });
            horns(m, spread);
            if (open >= 1) arcs(m, shot);
        });
        return m;
    }

    /// <summary>
    /// Five limbs approximate the curve. Each ends with the radius at which the next begins, from
    /// 0.066 down to 0.036, so the taper has no steps.
    /// </summary>
    private static void horns(Model m, float spread) => m.both(_ =>
    {
        for (var i = 0; i < 5; i++) m.limb(i < 4 ? Copper : Steel, horn(i / 5f, spread), horn((i + 1) / 5f, spread), 0.066f - i * 0.006f, 0.060f - i * 0.006f);
        m.ball(CyanLamp, horn(1, spread).X, horn(1, spread).Y, 0, 0.070f);
    });

    /// <summary>A place on the right horn, from its foot to its tip.</summary>
    private static Vector3 horn(float along, float spread) =>
        v(0.12f - 0.05f * step(along, 0, 0.3f) + 0.28f * along * along * spread, 0.60f + (Top - 0.60f) * along * (0.35f + 0.65f * spread), 0);

    /// <summary>
    /// The seed comes from shot, so the same shot value gives the same lightning on each build.
    /// Below 1, two arcs climb half a cycle apart: at shot 0.75 the second is at 0.25. From 1 to
    /// 1.6, four arcs stand at 0.4, 0.6, 0.8 and 1.0 while the flash shrinks from 0.11 to about
    /// 0.016.
    /// </summary>
    private static void arcs(Model m, float shot)
    {
        var random = new Random((int)(shot * 64) + 5);
        if (shot < 1)
        {
            arc(m, random, left(horn(shot, 1)), horn(shot, 1), 0.022f);
            var second = (shot + 0.5f) % 1;
            arc(m, random, left(horn(second, 1)), horn(second, 1), 0.018f);
            return;
        }
        if (shot > 1.6f) return;
        for (var i = 0; i < 4; i++) arc(m, random, left(horn(0.4f + i * 0.2f, 1)), horn(0.4f + i * 0.2f, 1), 0.024f);
        m.ball(CyanLamp, 0, Top - 0.06f, 0, 0.11f * (1.7f - shot) / 0.7f);
    }

    private static Vector3 left(Vector3 point) => point with { X = -point.X };

    /// <summary>Lightning between two points.</summary>
    internal static void arc(Model m, Random random, Vector3 from, Vector3 to, float thick)
    {
        const int pieces = 5;
        var wild = (to - from).Length() * 0.16f;
        var last = from;
        for (var i = 1; i <= pieces; i++)
        {
            var next = Vector3.Lerp(from, to, i / (float)pieces);
            // The last point is left unshifted so that the bolt ends exactly at its target.
            if (i < pieces) next += wild * v(random.NextSingle() - 0.5f, 2 * random.NextSingle() - 1, random.NextSingle() - 0.5f);
            m.rod(CyanLamp, last, next, thick);
            last = next;
        }
    }
}
