/*
 * Makes the looks of energy that gathers, crackles and bursts out, in colours that the caller
 * passes in. Gathering and the pulse ring take seconds and end by themselves, while the crackle
 * sets no end and has to be stopped. The pulse ring is built around two rings whose growth follows
 * the curve spreading; its flash, dust and stones start with the first ring but keep their own
 * times.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

public static partial class ParticleLooks
{
    /// <summary>Quick at first, as tweens run.</summary>
    private static readonly Curve spreading = Curve.smooth((0, 0), (0.125f, 0.234f), (0.25f, 0.4375f), (0.5f, 0.75f), (0.75f, 0.9375f), (1, 1));

    /// <summary>Light that is drawn into a machine, ever more of it.</summary>
    public static void addGathering(this SceneObject parent, Colour colour, float seconds)
    {
        parent.addParticles("Drawn in", (system, renderer) =>
        {
            (system.Loops, system.Duration) = (false, seconds);
            // Runs over the whole duration: 12 sparks a second at the start and 110 at the end, so
            // 2 seconds give about 122 in all.
            system.Rate = Curve.linear((0, 12), (1, 110));
            (system.StartLifetime, system.StartSpeed) = (between(0.28f, 0.4f), between(-3.4f, -2.8f));
            system.StartSize = between(0.06f, 0.1f);
            (system.StartColour, system.ColourOverLife) = (colour, pulse(0.6f));
            // The speeds above are negative, which turns the circle's outward direction inward. A
            // spark flies 0.78 to 1.36 units, against a radius of 1.25, so sparks from the edge go
            // out near the middle.
            system.Shape = new(ParticleShapeKind.Circle, 1.25f, direction: Vector3.UnitY);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            (renderer.Alignment, renderer.Length, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 1.5f, 0.12f);
        });
        parent.addParticles("Glow", (system, renderer) =>
        {
            (system.Loops, system.Duration) = (false, seconds);
            system.Rate = 24;
            (system.StartLifetime, system.StartSpeed) = (0.2f, 0);
            // Sets the size at birth from the time that has passed, so each new glow is larger
            // than the last. About five overlap, as they live 0.2 s at 24 a second, and the growth
            // looks smooth.
            system.StartSize = Curve.linear((0, 0.5f), (1, 2.6f));
            (system.StartColour, system.ColourOverLife) = (colour.withAlpha(0.28f), pulse(0.5f));
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0.3f, 0) };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
        });
    }

    /// <summary>Short sparks all over a small body, most of them at first.</summary>
    public static void addCrackle(this SceneObject parent, Colour colour) => parent.addParticles("Crackle", (system, renderer) =>
    {
        // Sparks move along with the body instead of staying behind it. The burst of 16 below
        // comes on top of the steady rate, which keeps only 4 to 9 alive, hence the strong start.
        system.Space = ParticleSpace.Local;
        (system.Rate, system.Bursts) = (42, [new(0, 16)]);
        (system.StartLifetime, system.StartSpeed) = (between(0.1f, 0.22f), between(0.2f, 0.9f));
        system.StartSize = between(0.045f, 0.085f);
        (system.StartColour, system.ColourOverLife) = (ParticleColour.between(colour, Colour.lerp(colour, Colour.White, 0.7f)), fading);
        system.Shape = new(ParticleShapeKind.Sphere, 0.25f);
        (renderer.Sprites, renderer.Glow, renderer.SortingLayerId) = ([Art.Effects.Spark], 1, GlobalSortingsLayers.inFrontOfDefault);
        (renderer.Alignment, renderer.Length) = (ParticleAlignment.Velocity, 4);
    });

    /// <summary>Runs out to a radius of 1, dust behind it.</summary>
    public static void addPulseRing(this SceneObject parent, Colour colour, Colour dust, float seconds)
    {
        addRing("Ring", 1, 1, 0);
        // Fainter, a fifth smaller and 0.12 s late, so it trails the main ring and finishes that
        // much later.
        addRing("Echo", 0.28f, 0.8f, 0.12f);
        parent.addParticles("Flash", (system, renderer) =>
        {
            once(system, 0.35f, 1);
            (system.StartLifetime, system.StartSpeed, system.StartSize) = (0.35f, 0, 1.1f);
            (system.StartColour, system.ColourOverLife) = (colour.withAlpha(0.9f), fading);
            system.Shape = new(ParticleShapeKind.Point);
            (renderer.Sprites, renderer.Glow, renderer.Alignment) = ([Art.Effects.Glow], 1, ParticleAlignment.Flat);
        });
        parent.addParticles("Dust", (system, renderer) =>
        {
            // Its lifetime doesn't depend on seconds, so dust hangs on after a quick ring has
            // gone.
            once(system, seconds + 1.7f, 130);
            (system.StartLifetime, system.StartSpeed) = (between(1.7f, 2.6f), between(1.3f, 2.4f));
            (system.StartSize, system.StartRotation) = (between(0.13f, 0.3f), between(-40, 40));
            (system.RotationSpeed, system.Gravity) = (between(-25, 25), -0.02f);
            (system.StartColour, system.SizeOverLife) = (dust, swelling);
            // Dust shoots out with the ring, then nearly stops: at half its life the fastest has
            // slowed from 2.4 to 0.19.
            system.SpeedOverLife = Curve.smooth((0, 1), (0.25f, 0.5f), (0.5f, 0.08f), (1, 0.02f));
            system.ColourOverLife = new Gradient((0, Colour.White), (0.45f, Colour.White.withAlpha(0.85f)), (1, Colour.Clear));
            system.Shape = new(ParticleShapeKind.Circle, 0.08f, direction: Vector3.UnitY);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        });

        parent.addParticles("Stones", (system, renderer) =>
        {
            once(system, 1.2f, 46);
            (system.StartLifetime, system.StartSpeed) = (between(0.6f, 1.1f), between(0.7f, 1.5f));
            (system.StartSize, system.Gravity) = (between(0.012f, 0.028f), 0.9f);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-500, 500));
            system.StartColour = ParticleColour.between(new Colour(0.35f, 0.3f, 0.27f), new Colour(0.62f, 0.56f, 0.5f));
            // Colours and alphas have keys of their own here: stones stay solid for 0.8 of their
            // life and then fade.
            system.ColourOverLife = new Gradient([(0, Colour.White)], [(0, 1), (0.8f, 1), (1, 0)]);
            system.Shape = new(ParticleShapeKind.Cone, 0.12f, 70, Vector3.UnitY);
            system.Collision = new() { IsEnabled = true, Bounce = 0.35f, Friction = 0.5f };
            // Stones bounce off the plane of the parent, so the parent has to lie on the ground,
            // facing up. The plane belongs to the collision made just above and has to be set
            // after it.
            system.Collision.setPlane(0, parent.Transform);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Chips), ParticleFrames.Random);
        });

        // The size is a diameter, so 2 * size ends at a radius of size. By spreading, a ring has
        // 0.75 of its width at half its time and slows down from there.
        void addRing(string name, float alpha, float size, float delay) => parent.addParticles(name, (system, renderer) =>
        {
            once(system, seconds, 1);
            system.StartDelay = delay;
            (system.StartLifetime, system.StartSpeed, system.StartSize) = (seconds, 0, 2 * size);
            (system.StartColour, system.SizeOverLife) = (colour.withAlpha(alpha), spreading);
            system.ColourOverLife = new Gradient((0, Colour.White), (0.6f, Colour.White.withAlpha(0.8f)), (1, Colour.Clear));
            system.Shape = new(ParticleShapeKind.Point);
            (renderer.Sprites, renderer.Glow, renderer.Alignment) = ([Art.Effects.Ring], 1, ParticleAlignment.Flat);
        });
    }
}
