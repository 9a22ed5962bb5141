/*
 * Draws each particle's trail as a ribbon of quads that starts at the particle and runs back
 * through its recorded points. The renderer's draw calls it after prepareFrames, whose first frame
 * it reads, and before the particles, which so cover their trails. What varies only along the
 * trail is worked out once; then each particle walks its points and joins every cross edge to the
 * one before.
 */
using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class ParticleRenderer
{
    private void drawTrails(DrawPass pass, ParticleSystem system, ParticleTrails trails)
    {
        var store = system.Store;
        var points = store.TrailPoints;
        var state = stateFor(pass, TrailMaterial ?? SharedMaterial!);
        // A trail takes its texture from its own material, else from the middle column of the particle's sprite.
        var frame = frames[0];
        state.Texture = TrailMaterial is null ? frame.Texture : null;
        var uv = TrailMaterial is null ? frame.UvEdges with { X = (frame.UvEdges.X + frame.UvEdges.Z) / 2 } : new Vector4(0, 1, 1, 0);
        // Equal ends keep u the same along the whole trail; with a trail material u runs from 0 at
        // the particle toward 1 at the tail.
        if (TrailMaterial is null) uv.Z = uv.X;

        var vertices = pass.Queue.addQuads(state, store.Count * points);
        var isLocal = system.Space == ParticleSpace.Local;
        var toWorld = isLocal ? Transform.LocalToWorld : Matrix4x4.Identity;
        var scale = isLocal ? system.sizeScale() : 1;
        var alphaMask = (uint)(byte)Math.Clamp((1 - Glow) * 255 + 0.5f, 0, 255);
        // What depends only on the place in the trail is the same for all particles.
        Span<(float Along, float Width, Vector4 Colour)> shades = stackalloc (float, float, Vector4)[points + 1];
        // With 4 points and a progress of 0.25 the places along are 0, 0.0625, 0.3125, 0.5625 and
        // 0.8125.
        for (var point = 0; point <= points; point++)
        {
            // The oldest piece shrinks while the newest grows, so the end glides instead of jumping.
            var along = point == 0 ? 0 : Math.Min((point - 1 + system.TrailProgress) / points, 1);
            shades[point] = (along, trails.WidthCurve.evaluate(along), trails.Colours.evaluate(along).toVector());
        }

        var at = 0;
        for (var i = 0; i < store.Count; i++)
        {
            var life = Math.Min(store[ParticleStore.Age][i] / store[ParticleStore.Lifetime][i], 1);
            var chance = store[ParticleStore.Chance][i];
            var colour = new Vector4(store[ParticleStore.Red][i], store[ParticleStore.Green][i], store[ParticleStore.Blue][i],
                store[ParticleStore.Alpha][i] * GroupAlpha) * system.ColourOverLife.evaluate(life, chance);
            var width = store[ParticleStore.Size][i] * system.SizeOverLife.evaluate(life, chance) * trails.Width * scale / 2;

            var here = pointAt(0, i);
            // Measured once at the particle and used for its whole trail.
            var view = pass.directionTo(here);
            var thinnest = pass.unitsPerPixel(here);
            var side = Vector3.Zero;
            Vertex left = default, right = default;
            for (var point = 0; point <= points; point++)
            {
                var next = point < points ? pointAt(point + 1, i) : here;
                var turned = Vector3.Cross(view, next - here);
                // At the last point next equals here, and a resting particle repeats its places;
                // both keep the side found before. Without any extent it stays zero and the quads
                // have no area.
                if (turned.LengthSquared() > 1e-14f) side = Vector3.Normalize(turned);
                // What would be thinner than the screen can show gets fainter instead.
                var half = width * shades[point].Width;
                var shown = Math.Max(half, thinnest);
                var reach = side * shown;
                var tint = colour * shades[point].Colour;
                // A half width of 0.01 where the thinnest is 0.04 is drawn at 0.04 with a quarter
                // of the alpha.
                tint.W *= half / shown;
                var shade = dim(Colour32.from(tint), alphaMask);
                var u = uv.X + (uv.Z - uv.X) * shades[point].Along;
                var newLeft = new Vertex(here + reach, new(u, uv.W), shade);
                var newRight = new Vertex(here - reach, new(u, uv.Y), shade);
                if (point > 0)
                {
                    vertices[at++] = left;
                    vertices[at++] = right;
                    vertices[at++] = newRight;
                    vertices[at++] = newLeft;
                }

                (left, right, here) = (newLeft, newRight, next);
            }
        }

        // The particle itself, then its past, newest first.
        Vector3 pointAt(int point, int i)
        {
            // The recorded points form a ring with the newest at TrailHead; adding points keeps
            // the remainder from going negative. With 4 points and head 1, points 1 to 4 read
            // slots 1, 0, 3 and 2.
            var column = point == 0 ? ParticleStore.X : ParticleStore.Trail + (system.TrailHead - point + 1 + points) % points * 3;
            var position = new Vector3(store[column][i], store[column + 1][i], store[column + 2][i]);
            return isLocal ? Vector3.Transform(position, toWorld) : position;
        }
    }
}
