/*
 * Makes particle systems and the general looks built from them: fire, smoke, embers, sparks, dust
 * and shock waves. Each look goes through addParticles, which creates the child, adds renderer and
 * system, and lets a callback configure both. Larger looks such as fire combine smaller ones and
 * adjust what these return. The curves and fades are static and handed to many systems, so a
 * change to one shows in each look that uses it.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

/// <summary>
/// Particles ready for use: each call adds a child with one or more systems. Up is away from the ground, forward is where a
/// weapon points. Sizes are units of the battlefield.
/// </summary>
public static partial class ParticleLooks
{
    /// <summary>
    /// A factor on StartSize, which is therefore the size at the end of life: a puff of size 1
    /// appears at 0.35 and has grown to 0.8 after 40 percent of its life.
    /// </summary>
    private static readonly Curve swelling = Curve.smooth((0, 0.35f), (0.4f, 0.8f), (1, 1));
    /// <summary>
    /// Stays near full size for over half of the life and then drops to zero, so particles
    /// disappear without a fade.
    /// </summary>
    private static readonly Curve shrinking = Curve.smooth((0, 1), (0.6f, 0.8f), (1, 0));

    /// <summary>One system with its renderer; it plays when its object becomes active.</summary>
    public static ParticleSystem addParticles(this SceneObject parent, string name, Action<ParticleSystem, ParticleRenderer> configure)
    {
        // Filled in by the callback below. This works because addChild runs the callback before it
        // returns; if it ran later, the caller would get null.
        ParticleSystem system = null!;
        parent.addChild(name, child =>
        {
            var renderer = child.add<ParticleRenderer>();
            system = child.add<ParticleSystem>();
            // Set before configure so that a look can still choose another space, as addBrakingJet
            // does.
            system.Space = ParticleSpace.World;
            configure(system, renderer);
        });
        return system;
    }

    /// <summary>A fire on the ground, with its smoke and embers.</summary>
    public static SceneObject addFire(this SceneObject parent, float size = 1) => parent.addChild("Fire", fire =>
    {
        // A little behind the flames, so that it is drawn first.
        var smoke = fire.addSmoke(size * 0.8f);
        smoke.Transform.LocalPosition = new(0, 0, size * 0.1f);
        // Changes the shape that addSmoke has already made, so that smoke starts above the flames,
        // at 0.75 of the fire's size. The component is there because addSmoke returns the object
        // that carries it.
        smoke.getComponent<ParticleSystem>()!.Shape.Position = new(0, size * 0.75f, 0);
        fire.addParticles("Light", (system, renderer) =>
        {
            // At 7 a second and 0.4 seconds each, two or three glows overlap. Their random sizes
            // and the pulse make the light waver.
            system.Rate = 7;
            system.StartLifetime = 0.4f;
            system.StartSpeed = 0;
            (system.StartSize, system.StartColour) = (between(size * 1.9f, size * 2.4f), new Colour(1, 0.42f, 0.1f, 0.2f));
            system.ColourOverLife = pulse(0.4f);
            system.Shape = new(ParticleShapeKind.Point);
            renderer.Sprites = [Art.Effects.Glow];
            renderer.Alignment = ParticleAlignment.Flat;
            renderer.Glow = 1;
        });
        fire.addParticles("Flames", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (42, between(0.4f, 0.8f));
            (system.StartSpeed, system.StartSize) = (between(size * 1.4f, size * 2.7f), between(size * 0.42f, size * 0.66f));
            (system.StartRotation, system.RotationSpeed) = (between(-25, 25), between(-30, 30));
            (system.SizeOverLife, system.Turbulence) = (Curve.smooth((0, 0.6f), (0.2f, 1), (1, 0.3f)), size * 1.2f);
            system.TurbulenceSize = size * 0.5f;
            // Flames start faint, are strongest at a quarter of their life and keep some alpha at
            // the end, where the size curve has brought them down to 0.3.
            system.ColourOverLife = new Gradient(
                (0, new Colour(1, 0.75f, 0.5f, 0.2f)), (0.25f, new Colour(1, 0.8f, 0.6f, 0.65f)),
                (1, new Colour(1, 0.45f, 0.2f, 0.3f)));
            system.Shape = new(ParticleShapeKind.Cone, size * 0.2f, 5, Vector3.UnitY);
            (renderer.Sprites, renderer.Glow) = (frames(Art.Effects.Flame), 0.35f);
        });
        fire.addEmbers(size);
    });

    /// <summary>
    /// Smoke without an end: it rises until the system is stopped or removed. At 9 a second and
    /// lives of 1.4 to 2.2 seconds about 13 to 20 puffs are in the air.
    /// </summary>
    public static SceneObject addSmoke(this SceneObject parent, float size = 1, Colour? colour = null) =>
        parent.addParticles("Smoke", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (9, between(1.4f, 2.2f));
            (system.StartSpeed, system.StartSize) = (between(size * 0.7f, size * 1.1f), between(size * 0.8f, size * 1.3f));
            (system.StartRotation, system.RotationSpeed) = (between(-40, 40), between(-14, 14));
            // A colour that is passed in replaces the alpha of 0.36 as well, so it has to bring
            // its own transparency.
            system.StartColour = colour ?? new Colour(0.25f, 0.23f, 0.215f, 0.36f);
            (system.SizeOverLife, system.SpeedOverLife) = (swelling, Curve.smooth((0, 1), (1, 0.6f)));
            (system.ColourOverLife, system.Turbulence) = (pulse(0.3f), size * 0.25f);
            system.Shape = new(ParticleShapeKind.Cone, size * 0.12f, 8, Vector3.UnitY);
            system.HeedsForceFields = true;
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        }).SceneObject;

    /// <summary>
    /// Size changes how fast and how widely the embers fly, but not how large they are: they
    /// measure 0.05 to 0.1 at any size.
    /// </summary>
    public static SceneObject addEmbers(this SceneObject parent, float size = 1) =>
        parent.addParticles("Embers", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (9, between(0.7f, 1.5f));
            (system.StartSpeed, system.StartSize) = (between(size * 0.8f, size * 1.6f), between(0.05f, 0.1f));
            system.StartColour = ParticleColour.between(new Colour(1, 0.45f, 0.1f), new Colour(1, 0.75f, 0.3f));
            system.SizeOverLife = shrinking;
            system.Turbulence = size * 4;
            system.TurbulenceSize = size * 0.8f;
            system.Shape = new(ParticleShapeKind.Cone, size * 0.2f, 20, Vector3.UnitY);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        }).SceneObject;

    /// <summary>Hot metal thrown from one spot, jumping on the ground at the parent's height.</summary>
    public static SceneObject addSparks(this SceneObject parent, int count = 18, float speed = 3) =>
        parent.addParticles("Sparks", (system, renderer) =>
        {
            // The same settings that once makes: a single burst with no loop and no rate. The
            // duration of 1 second covers the longest spark life of 0.7.
            system.Loops = false;
            system.Duration = 1;
            system.Rate = 0;
            system.Bursts = [new(0, count)];
            (system.StartLifetime, system.StartSpeed) = (between(0.25f, 0.7f), between(speed * 0.35f, speed));
            (system.StartSize, system.Gravity) = (between(0.05f, 0.085f), 0.8f);
            system.ColourOverLife = new Gradient((0, new Colour(1, 0.95f, 0.75f)), (0.4f, new Colour(1, 0.7f, 0.25f)),
                (1, new Colour(1, 0.25f, 0.05f, 0)));
            (system.SpeedOverLife, system.SizeOverLife) = (Curve.smooth((0, 1), (1, 0.45f)), shrinking);
            system.Shape = new(ParticleShapeKind.Cone, 0.04f, 75, Vector3.UnitY);
            system.Collision = new() { IsEnabled = true, Bounce = 0.45f, Friction = 0.3f };
            // Needs the Collision object from the line above. The parent's transform gives the
            // plane, so the parent has to stand at ground level for the sparks to bounce there.
            system.Collision.setPlane(0, parent.Transform);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            renderer.Alignment = ParticleAlignment.Velocity;
            renderer.Length = 1.2f;
            renderer.LengthBySpeed = 0.06f;
        }).SceneObject;

    /// <summary>A ring of dust that rolls outward over the ground.</summary>
    public static SceneObject addDust(this SceneObject parent, float size = 1, Colour? colour = null) =>
        parent.addParticles("Dust", (system, renderer) =>
        {
            system.Loops = false;
            system.Duration = 1.6f;
            system.Rate = 0;
            // Sixteen puffs start together on a small circle and move apart, which makes the ring.
            system.Bursts = [new(0, 16)];
            (system.StartLifetime, system.StartSpeed) = (between(0.8f, 1.5f), between(size * 0.7f, size * 1.9f));
            (system.StartSize, system.StartRotation) = (between(size * 0.45f, size * 0.85f), between(-40, 40));
            (system.RotationSpeed, system.Gravity) = (between(-25, 25), -0.02f);
            // As with smoke, a given colour also replaces the alpha, here 0.5.
            system.StartColour = colour ?? new Colour(0.62f, 0.54f, 0.46f, 0.5f);
            system.SizeOverLife = swelling;
            // Most of the way is covered early: speed is down to a quarter after 35 percent of the
            // life and nearly zero at the end, so the dust rolls out and then hangs.
            system.SpeedOverLife = Curve.smooth((0, 1), (0.35f, 0.25f), (1, 0.04f));
            system.ColourOverLife = fading;
            system.Shape = new(ParticleShapeKind.Circle, size * 0.25f, direction: Vector3.UnitY);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        }).SceneObject;

    /// <summary>A wave of light along the ground.</summary>
    public static SceneObject addShockWave(this SceneObject parent, float size, Colour colour, float seconds = 0.4f) =>
        parent.addParticles("Shock wave", (system, renderer) =>
        {
            system.Loops = false;
            system.Duration = seconds;
            system.Rate = 0;
            system.Bursts = [new(0, 1)];
            // Life and duration are both seconds, so the wave reaches full width just as the
            // system ends.
            system.StartLifetime = seconds;
            system.StartSpeed = 0;
            // This is the final width. With size 3.2 the ring starts at 0.32, is 2.08 wide after
            // 30 percent of its life and 3.2 at the end.
            system.StartSize = size;
            system.StartColour = colour;
            (system.SizeOverLife, system.ColourOverLife) = (Curve.smooth((0, 0.1f), (0.3f, 0.65f), (1, 1)), fading);
            system.Shape = new(ParticleShapeKind.Point);
            renderer.Sprites = [Art.Effects.Ring];
            renderer.Alignment = ParticleAlignment.Flat;
            renderer.Glow = 1;
        }).SceneObject;

    /// <summary>
    /// White keeps the start colour, so only the alpha changes: a start alpha of 0.6 is about 0.51
    /// after a quarter of the life and 0 at the end.
    /// </summary>
    private static readonly ParticleColour fading = new Gradient((0, Colour.White), (0.25f, Colour.White.withAlpha(0.85f)),
        (1, Colour.Clear));

    /// <summary>
    /// Fades in until peak, a share of the life, and out again. Peak must lie between 0 and 1 so
    /// that the keys stay in order.
    /// </summary>
    private static ParticleColour pulse(float peak) => new Gradient((0, Colour.Clear), (peak, Colour.White), (1, Colour.Clear));

    /// <summary>
    /// Lists the sheet's frames in order, with the first index held at 0. Each call makes a new
    /// array, and a sheet with no frames gives an empty one.
    /// </summary>
    private static Sprite[] frames(SpriteSheet sheet) => [.. Enumerable.Range(0, sheet.Frames).Select(frame => sheet[0, frame])];
}
