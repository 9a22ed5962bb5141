/*
 * Adds ready-made particle systems to scene objects, for hits, smoke, wall dust, gore and lights.
 * Each method calls addParticles with a child's name and a callback that sets when particles are
 * born, their ranges at birth, their course over life, the shape they leave from and their
 * pictures. Sizes given by the caller usually scale speed and shape as well, so that an effect
 * keeps its proportions. The methods start nothing themselves: the templates that call them add
 * the controllers. Gore also links to BattleEffects, whose Spatter template marks where its drops
 * land.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

public static partial class ParticleLooks
{
    /// <summary>
    /// Times are shares of a particle's life: one that lives 2 seconds is invisible at birth, full
    /// after 0.4, at 80 percent after 1.2 and clear at the end. Smoke and lights thus neither pop
    /// up nor vanish at once.
    /// </summary>
    private static readonly ParticleColour comingAndGoing =
        new Gradient((0, Colour.Clear), (0.2f, Colour.White), (0.6f, Colour.White.withAlpha(0.8f)), (1, Colour.Clear));

    /// <summary>A short light where something hits.</summary>
    public static void addGlint(this SceneObject parent, Colour colour, float size) =>
        parent.addParticles("Glint", (system, renderer) =>
    {
        // The life of 0.11 set below is just shorter than the 0.12 given here, so the light is out
        // before the system's time is over.
        once(system, 0.12f, 1);
        system.StartLifetime = 0.11f;
        system.StartSpeed = 0;
        system.StartSize = size;
        (system.StartColour, system.ColourOverLife) = (colour, fading);
        system.Shape = new(ParticleShapeKind.Point);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
    });

    /// <summary>A small cloud thrown up from one spot.</summary>
    public static void addPuff(this SceneObject parent, Colour colour, float size) => parent.addParticles("Puff", (system, renderer) =>
    {
        once(system, 0.7f, 5);
        (system.StartLifetime, system.StartSpeed) = (between(0.35f, 0.65f), between(size, size * 3.5f));
        (system.StartSize, system.StartRotation) = (between(size * 0.6f, size * 1.1f), between(0, 360));
        (system.StartColour, system.ColourOverLife) = (colour, fading);
        (system.SizeOverLife, system.SpeedOverLife) = (swelling, Curve.smooth((0, 1), (0.4f, 0.3f), (1, 0.1f)));
        // The spot is a tenth of the size wide in radius. For the 0.34 of a bullet in the ground
        // this is 0.034, with speeds from 0.34 to 1.19.
        system.Shape = new(ParticleShapeKind.Cone, size * 0.1f, 35, Vector3.UnitY);
        (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
    });

    /// <summary>A cloud blown out of a barrel, along forward.</summary>
    public static void addMuzzleSmoke(this SceneObject parent, Colour colour, float size) =>
        parent.addParticles("Smoke", (system, renderer) =>
    {
        // The fastest cloud gets 4.5 / 0.6 = 7.5 times the speed of the slowest, so some smoke
        // hangs at the barrel while the rest shoots ahead and the puff is drawn out into a plume.
        once(system, 0.1f, 7);
        (system.StartLifetime, system.StartSpeed) = (between(0.5f, 1), between(size * 0.6f, size * 4.5f));
        (system.StartSize, system.StartRotation) = (between(size * 0.6f, size * 1.1f), between(0, 360));
        (system.StartColour, system.ColourOverLife) = (colour, fading);
        (system.SizeOverLife, system.SpeedOverLife) = (swelling, Curve.smooth((0, 1), (0.3f, 0.25f), (1, 0.05f)));
        // No direction is given, unlike in the other cones here, so the smoke follows the object's
        // forward and not its up.
        system.Shape = new(ParticleShapeKind.Cone, size * 0.1f, 14);
        (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
    });

    /// <summary>Blown out for a moment, as by a valve.</summary>
    public static void addSteam(this SceneObject parent) => parent.addParticles("Steam", (system, renderer) =>
    {
        (system.Loops, system.Duration, system.Rate) = (false, 1.1f, 22);
        (system.StartLifetime, system.StartSpeed) = (between(0.7f, 1.3f), between(0.8f, 1.3f));
        (system.StartSize, system.StartRotation) = (between(0.3f, 0.55f), between(0, 360));
        (system.SizeOverLife, system.SpeedOverLife) = (swelling, Curve.smooth((0, 1), (1, 0.25f)));
        (system.StartColour, system.ColourOverLife) = (new Colour(0.9f, 0.91f, 0.92f, 0.5f), comingAndGoing);
        system.Turbulence = 0.3f;
        // The narrow cone makes a jet. At 22 a second for 1.1 seconds about 24 clouds leave it,
        // and the turbulence breaks up their line.
        system.Shape = new(ParticleShapeKind.Cone, 0.03f, 9, Vector3.UnitY);
        (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        // Drawn in the layer in front of the default one, so the building that lets off the steam
        // doesn't cover it.
        renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
    });

    /// <summary>Rises where something has exploded, when the fire is over.</summary>
    public static void addLingeringSmoke(this SceneObject parent, float size) =>
        parent.addParticles("Lingering smoke", (system, renderer) =>
    {
        // Farther from the viewer, though seen at the same place: the next blast and its victims stand out in front of it.
        system.Transform.LocalPosition = new Vector3(0, -0.77f, 0.64f) * (size * 1.5f);
        system.Loops = false;
        // Leaves room for the whole effect: the burst comes at 0.3, the longest life is 2.6, so
        // the last cloud is gone at 2.9.
        system.Duration = 3;
        // Without steady emission, the one delayed burst below is all that comes. The delay lets
        // the fire be seen first.
        system.Rate = 0;
        system.Bursts = [new(0.3f, 9)];
        (system.StartLifetime, system.StartSpeed) = (between(1.3f, 2.6f), between(size * 0.25f, size * 0.9f));
        (system.StartSize, system.StartRotation) = (between(size * 0.8f, size * 1.5f), between(0, 360));
        (system.RotationSpeed, system.SizeOverLife) = (between(-15, 15), swelling);
        // Both ends have the same alpha of 0.4, so clouds differ in brightness but not in density.
        system.StartColour = ParticleColour.between(new Colour(0.16f, 0.145f, 0.135f, 0.4f), new Colour(0.34f, 0.3f, 0.27f, 0.4f));
        system.ColourOverLife = comingAndGoing;
        system.SpeedOverLife = Curve.smooth((0, 1), (1, 0.35f));
        // Grows with the blast like speed and shape do; a fixed value would tear small smoke apart
        // and hardly stir large smoke.
        system.Turbulence = size * 0.3f;
        // For a bomb of size 1.9 the clouds leave a circle of radius 0.57, raised by 0.38 above
        // the ground.
        system.Shape = new(ParticleShapeKind.Cone, size * 0.3f, 25, Vector3.UnitY) { Position = new(0, size * 0.2f, 0) };
        (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
    });

    /// <summary>
    /// Makes two systems along the same edge, slow dust and quick stones. The length lies on the
    /// parent's x, with the parent in the middle, and up must point away from the ground.
    /// </summary>
    public static void addWallDust(this SceneObject parent, Colour colour, float length)
    {
        parent.addParticles("Dust", (system, renderer) =>
        {
            system.Loops = false;
            system.Duration = 1.4f;
            // The rate grows with the length, so short and long walls get equally dense dust: 1.9
            // gives 64.6 a second, about 90 clouds in 1.4 seconds.
            system.Rate = 34 * length;
            (system.StartLifetime, system.StartSpeed) = (between(0.8f, 1.6f), between(0.4f, 1.3f));
            (system.StartSize, system.StartRotation) = (between(0.3f, 0.65f), between(0, 360));
            (system.RotationSpeed, system.SizeOverLife) = (between(-25, 25), swelling);
            (system.StartColour, system.ColourOverLife) = (colour, comingAndGoing);
            system.SpeedOverLife = Curve.smooth((0, 1), (1, 0.2f));
            // The edge takes half the length, since it reaches that far to both sides: 0.95 each
            // way for a wall of 1.9. The name before direction is needed because the angle is left
            // out.
            system.Shape = new(ParticleShapeKind.Edge, length / 2, direction: Vector3.UnitY) { Spread = 0.7f };
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        });
        parent.addParticles("Stones", (system, renderer) =>
        {
            system.Loops = false;
            // Stones stop 0.3 seconds before the dust and live shorter, so the dust is the last
            // that is seen.
            system.Duration = 1.1f;
            system.Rate = 16 * length;
            (system.StartLifetime, system.StartSpeed) = (between(0.3f, 0.6f), between(0.8f, 2));
            (system.StartSize, system.Gravity) = (between(0.03f, 0.08f), 0.7f);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-500, 500));
            // Stones have their own browns. The caller's colour tints only the dust.
            system.StartColour = ParticleColour.between(new Colour(0.45f, 0.38f, 0.33f), new Colour(0.7f, 0.6f, 0.5f));
            // A smaller spread than the dust's 0.7, so the stones keep closer to the foot of the
            // wall.
            system.Shape = new(ParticleShapeKind.Edge, length / 2, direction: Vector3.UnitY) { Spread = 0.4f };
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Chips), ParticleFrames.Random);
        });
    }

    /// <summary>What is left of a small alien.</summary>
    public static void addGore(this SceneObject parent, Colour blood, Colour flesh)
    {
        // The splash and the drops take the blood colour; only the pieces below take the flesh.
        parent.addSplash(blood, 1.15f);
        parent.addSpatter(blood);
        parent.addParticles("Pieces", (system, renderer) =>
        {
            once(system, 1.1f, 14);
            (system.StartLifetime, system.StartSpeed) = (between(0.6f, 1.1f), between(1.2f, 3.4f));
            (system.StartSize, system.Gravity) = (between(0.05f, 0.13f), 0.9f);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-600, 600));
            // Pieces range from the caller's flesh, darkened by 30 percent, to a fixed dark
            // purple, so the second end stays the same whatever flesh is passed.
            system.StartColour = ParticleColour.between(Colour.lerp(flesh, Colour.Black, 0.3f), new Colour(0.2f, 0.09f, 0.22f));
            // Colour and alpha have separate keys here: the colour never changes, and the alpha
            // stays full for three quarters of the life. A piece that lives 1 second begins to
            // fade at 0.75, by when it has mostly come to rest.
            system.ColourOverLife = new Gradient([(0, Colour.White)], [(0, 1), (0.75f, 1), (1, 0)]);
            system.Shape = new(ParticleShapeKind.Cone, 0.2f, 55, Vector3.UnitY) { Position = new(0, 0.15f, 0) };
            system.Collision = new() { IsEnabled = true, Bounce = 0.3f, Friction = 0.6f };
            // The pieces bounce on the plane of the parent, so the parent has to stand on the
            // ground with its up away from it. On a parent turned otherwise they would bounce off
            // a slanted plane.
            system.Collision.setPlane(0, parent.Transform);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Chips), ParticleFrames.Random);
        });
    }

    /// <summary>Heavy drops that leave marks where they land.</summary>
    private static void addSpatter(this SceneObject parent, Colour colour) => parent.addParticles("Spatter", (system, renderer) =>
    {
        // The life set below is exactly 1 second and not a range. A drop that hasn't reached the
        // ground by then leaves no mark.
        once(system, 1, 6);
        (system.StartLifetime, system.StartSpeed) = (1, between(1.6f, 3.4f));
        (system.StartSize, system.Gravity, system.StartColour) = (between(0.08f, 0.14f), 0.9f, colour);
        system.Shape = new(ParticleShapeKind.Cone, 0.1f, 55, Vector3.UnitY) { Position = new(0, 0.2f, 0) };
        // A loss of 1 takes the whole life, so a drop ends at its first touch and can't mark the
        // ground twice. The messages tell the spawn controller, added to the same object below,
        // where to put a Spatter; without them no marks appear.
        system.Collision = new() { IsEnabled = true, LifetimeLoss = 1, SendsMessages = true };
        system.Collision.setPlane(0, parent.Transform);
        renderer.Sprites = [Art.Effects.Drop];
        (renderer.Alignment, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 0.03f);
    }).SceneObject.add<ParticleGroundImpactSpawnController>(ground => ground.templateToSpawnAtCollision = BattleEffects.Spatter);

    public static void addRisingLights(this SceneObject parent, Colour colour, float radius) =>
        parent.addParticles("Rising lights", (system, renderer) =>
    {
        system.Loops = false;
        system.Duration = 1.2f;
        // Over the 1.2 seconds this makes about 46 lights.
        system.Rate = 38;
        (system.StartLifetime, system.StartSpeed) = (between(0.5f, 1.1f), between(0.35f, 1.1f));
        (system.StartSize, system.SizeOverLife) = (between(0.05f, 0.11f), shrinking);
        // Each light lies somewhere between the given colour and the same colour mixed half with
        // white.
        system.StartColour = ParticleColour.between(colour, Colour.lerp(colour, Colour.White, 0.5f));
        (system.Turbulence, system.TurbulenceSize) = (1.5f, 0.5f);
        // The radius is that of the circle on the ground which the lights leave. The angle of 4
        // keeps them almost upright, and only the turbulence lets them sway.
        system.Shape = new(ParticleShapeKind.Cone, radius, 4, Vector3.UnitY);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
    });

    /// <summary>Sparks that stray from a unit's body.</summary>
    public static void addThoughts(this SceneObject parent, Colour colour) => parent.addParticles("Thoughts", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime) = (14, between(0.7f, 1.4f));
        (system.StartSpeed, system.StartSize) = (between(0.15f, 0.5f), between(0.06f, 0.17f));
        (system.StartColour, system.ColourOverLife) = (ParticleColour.between(colour, Colour.lerp(colour, Colour.White, 0.5f)), comingAndGoing);
        (system.Turbulence, system.TurbulenceSize) = (1.2f, 0.5f);
        // Sparks leave from nearly one point, so the parent should sit where they are to come
        // from. Loops isn't switched off here as it is for the rising lights; at 14 a second and
        // lives up to 1.4, no more than about 20 are seen together.
        system.Shape = new(ParticleShapeKind.Cone, 0.02f, 25, Vector3.UnitY);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
    });

    /// <summary>Bends what is seen behind it.</summary>
    public static void addLens(this SceneObject parent, float size, Material bending, float seconds) =>
        parent.addParticles("Lens", (system, renderer) =>
    {
        once(system, seconds, 1);
        // The one picture lives as long as the system runs, so the caller's seconds are the whole
        // time for which space is bent.
        system.StartLifetime = seconds;
        system.StartSpeed = 0;
        system.StartSize = size;
        system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0.4f, 0) };
        renderer.Sprites = [Art.Effects.Glow];
        // Takes the caller's material in place of a glow, so the picture bends the view instead of
        // adding light.
        renderer.SharedMaterial = bending;
        // One above the default order, so the lens comes after the other parts of the effect in
        // its layer and can bend them too.
        renderer.SortingOrder = 1;
    });

    /// <summary>A column of light.</summary>
    public static void addBeam(this SceneObject parent, Colour colour, float seconds) =>
        parent.addParticles("Beam", (system, renderer) =>
    {
        once(system, seconds, 3);
        system.StartLifetime = seconds;
        // Almost still, but not zero: the renderer stretches the picture along its velocity, and a
        // particle at rest would have no direction to stretch in.
        system.StartSpeed = 0.01f;
        // Three pictures of different widths lie over each other, which gives the column a bright
        // core and softer sides.
        system.StartSize = between(0.35f, 0.8f);
        (system.StartColour, system.ColourOverLife) = (colour, comingAndGoing);
        // With the angle 0 all of them point straight up. The start is raised by 0.8 because the
        // stretched picture also needs room below its own place.
        system.Shape = new(ParticleShapeKind.Cone, 0.12f, 0, Vector3.UnitY) { Position = new(0, 0.8f, 0) };
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
        (renderer.Alignment, renderer.Length) = (ParticleAlignment.Velocity, 4.5f);
    });
}
