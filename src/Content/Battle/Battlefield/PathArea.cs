/*
 * Lays a flat band along each trodden path, all in one mesh with an animated shader, and hands the
 * renderer, the masked material and the paths to PathAreaVisualisationManager. The mesh keeps plan
 * coordinates and is tilted by its object, while the manager's paths are already world points.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The paths of a level as bands of light, for when the player picks a place on them.</summary>
internal static class PathArea
{
    /// <summary>
    /// The arrows repeat whenever this coordinate grows by 1, so one comes every 1 / 0.9 = 1.11
    /// units.
    /// </summary>
    private const float BandsPerUnit = 0.9f;

    private static readonly Shader band = new("Path",
        """
        // Across from -1 to 1; arrows walk along with the enemies.
        vec4 surface(vec4 texel, vec4 tint)
        {
            float aside = abs(texturePlace.x);
            float arrow = fract(texturePlace.y + aside * 0.35 - time * 0.7);
            float alpha = 0.22 + 0.45 * smoothstep(0.0, 0.06, arrow) * smoothstep(0.34, 0.28, arrow) * step(aside, 0.62);
            alpha = max(alpha, 0.8 * smoothstep(0.88, 0.93, aside));
            alpha *= smoothstep(1.0, 0.97, aside);
            return vec4(vec3(0.373, 0.831, 0.910) * alpha, alpha) * tint.a;
        }
        """);

    /// <summary>
    /// Static fields are set in the order they stand, so the shader must come before this one and
    /// the masked material after it.
    /// </summary>
    private static readonly Material material = new(band) { RenderQueue = 6 };
    private static readonly Material masked = RangeDisplay.createMasked(material);

    public static void add(GroundPlan plan)
    {
        if (plan.Paths.Length == 0) return;
        var mesh = new Mesh();
        foreach (var path in plan.TroddenPaths) addBand(mesh, SmoothPath.through(path), plan.PathWidth / 2);
        var area = new SceneObject("Path area");
        area.Transform.Rotation = BattleGround.Rotation;
        var renderer = RangeDisplay.addFlat(area, material, mesh);
        area.add<PathAreaVisualisationManager>(manager =>
        {
            (manager.visualisationRenderer, manager.towerRangeMaskedMaterial) = (renderer, masked);
            manager.paths = [.. plan.TroddenPaths.Select(BattleGround.along)];
            manager.halfPathWidth = plan.PathWidth / 2;
        });
    }

    /// <summary>
    /// Each point gets a vertex on either side, square to the line between its neighbours; an end
    /// point stands in for its missing neighbour. The two must differ, or normalising yields NaN.
    /// </summary>
    private static void addBand(Mesh mesh, Vector2[] path, float halfWidth)
    {
        float passed = 0;
        for (var i = 0; i < path.Length; i++)
        {
            Vector2 before = path[Math.Max(i - 1, 0)], after = path[Math.Min(i + 1, path.Length - 1)];
            passed += Vector2.Distance(before, path[i]);
            var ahead = Vector2.Normalize(after - before);
            var aside = new Vector2(ahead.Y, -ahead.X) * halfWidth;
            var left = addVertex(path[i] - aside, -1);
            addVertex(path[i] + aside, 1);
            if (i == 0) continue;
            // Joins this pair to the one before: in a new mesh the second point has left = 2,
            // which gives 0, 1, 3 and 0, 3, 2. Skipping the first point keeps separate paths
            // unjoined.
            mesh.addTriangle(left - 2, left - 1, left + 1);
            mesh.addTriangle(left - 2, left + 1, left);
        }

        int addVertex(Vector2 place, float side) =>
            mesh.addVertex(new(place.X, 0, place.Y), new(side, passed * BandsPerUnit), Colour32.White);
    }
}
