/*
 * Shows a building under repair with four layers on the parent: a pulsing light on the ground,
 * lights that rise, flashes of welding and the sparks that fly from them. The local function over
 * spreads the last three across the same raised area and puts them in front of the building. No
 * layer sets an end, and nothing is returned, so the effect runs until it is stopped by way of the
 * parent.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

public static partial class ParticleLooks
{
    /// <summary>Welders all over a building and light that rises from it, until they are stopped.</summary>
    public static void addRepairWork(this SceneObject parent, float radius)
    {
        var light = Palette.Cyan;
        // A light comes every 0.4 s and lives 0.8 s, so two overlap and the ground doesn't go dark
        // between pulses.
        parent.addParticles("Light", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime, system.StartSpeed) = (2.5f, 0.8f, 0);
            system.StartSize = radius * 4.4f;
            (system.StartColour, system.ColourOverLife) = (light.withAlpha(0.32f), pulse(0.5f));
            system.Shape = new(ParticleShapeKind.Point);
            (renderer.Sprites, renderer.Glow, renderer.Alignment) = ([Art.Effects.Glow], 1, ParticleAlignment.Flat);
        });
        parent.addParticles("Rising lights", (system, renderer) =>
        {
            over(system, renderer, 42);
            (system.StartLifetime, system.StartSpeed) = (between(0.7f, 1.2f), between(0.7f, 1.3f));
            (system.StartSize, system.ColourOverLife) = (between(0.08f, 0.13f), comingAndGoing);
            system.StartColour = ParticleColour.between(light, Palette.CyanLight);
            // Turns the cone's 50 degrees into straight columns. It has to follow over, which
            // makes a new shape.
            system.Shape.Angle = 0;
            (renderer.Sprites, renderer.Alignment, renderer.Length) = ([Art.Effects.Spark], ParticleAlignment.Velocity, 4);
        });
        parent.addParticles("Welders", (system, renderer) =>
        {
            // With a speed of 0, the cone only decides where a flash appears.
            over(system, renderer, 16);
            (system.StartLifetime, system.StartSpeed) = (between(0.1f, 0.28f), 0);
            system.StartSize = between(0.7f, 1.5f);
            (system.StartColour, system.ColourOverLife) = (Colour.lerp(light, Colour.White, 0.6f), fading);
            renderer.Sprites = [Art.Effects.Glow];
        });
        parent.addParticles("Weld sparks", (system, renderer) =>
        {
            over(system, renderer, 130);
            (system.StartLifetime, system.StartSpeed) = (between(0.3f, 0.6f), between(1, 2.6f));
            (system.StartSize, system.Gravity, system.SizeOverLife) = (between(0.07f, 0.12f), 0.7f, shrinking);
            system.ColourOverLife = new Gradient((0, Colour.White), (0.4f, new(1, 0.85f, 0.5f)), (1, new(1, 0.4f, 0.1f, 0)));
            renderer.Sprites = [Art.Effects.Spark];
            (renderer.Alignment, renderer.Length, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 1.3f, 0.08f);
        });

        void over(ParticleSystem system, ParticleRenderer renderer, float rate)
        {
            system.Rate = rate;
            // Starts 0.55 above the parent, so that the work shows on the building and not at its
            // foot.
            system.Shape = new(ParticleShapeKind.Cone, radius, 50, Vector3.UnitY) { Position = new(0, 0.55f, 0) };
            (renderer.Glow, renderer.SortingLayerId) = (1, GlobalSortingsLayers.inFrontOfDefault);
        }
    }
}
