/*
 * Builds the looks of weapons from particle systems: blasts, flashes, streams of rounds, pellets,
 * jets, trails and splashes. A method hangs named children under the object it is given and fills
 * in their systems inside the addParticles callback, so they are configured before it returns.
 * Bursts that happen one time go through once, while lasting effects set a Rate instead. Pellets
 * and streams also get components that deal with hits, which rely on the collision settings made
 * in the callback. Curves, fades and sprite lists come from the general looks of the same class.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

public static partial class ParticleLooks
{
    /// <summary>A shell going off on the ground: flash, fireball, wave, stones, sparks and smoke.</summary>
    public static SceneObject addExplosion(this SceneObject parent, float size = 1) => parent.addChild("Explosion", blast =>
    {
        // Lengths and speeds in the blast are multiples of size, while times stay fixed. At size 2
        // the dust gets 1.8 and the wave 6.4, yet both last as long as at size 1.
        blast.addDust(size * 0.9f);
        blast.addShockWave(size * 3.2f, new Colour(1, 0.72f, 0.4f, 0.6f));
        blast.addParticles("Light", (system, renderer) =>
        {
            // The duration given to once does not set how long the particle lives, so
            // StartLifetime repeats the 0.6 seconds below.
            once(system, 0.6f, 1);
            system.StartLifetime = 0.6f;
            system.StartSpeed = 0;
            system.StartSize = size * 4.6f;
            (system.StartColour, system.ColourOverLife) = (new Colour(1, 0.5f, 0.16f, 0.65f), fading);
            system.Shape = new(ParticleShapeKind.Point);
            renderer.Sprites = [Art.Effects.Glow];
            renderer.Alignment = ParticleAlignment.Flat;
            renderer.Glow = 1;
        });
        blast.addParticles("Flash", (system, renderer) =>
        {
            once(system, 0.09f, 1);
            system.StartLifetime = 0.09f;
            system.StartSpeed = 0;
            system.StartSize = size * 3.4f;
            (system.StartColour, system.ColourOverLife) = (new Colour(1, 0.9f, 0.68f, 0.6f), fading);
            // Raised by a quarter of size, so that the flash sits above the ground while the flat
            // light stays on it.
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, size * 0.25f, 0) };
            renderer.Sprites = [Art.Effects.Glow];
            renderer.Glow = 1;
            renderer.SortingOrder = 1;
        });
        blast.addParticles("Streaks", (system, renderer) =>
        {
            // The longest streak lives 0.34 seconds and so fits into the 0.35 of the system.
            once(system, 0.35f, 9);
            (system.StartLifetime, system.StartSpeed) = (between(0.16f, 0.34f), between(size * 4, size * 8));
            (system.StartSize, system.SizeOverLife) = (between(size * 0.12f, size * 0.24f), shrinking);
            // The last key has an alpha of zero, so a streak fades out as it reddens and does not
            // vanish at once.
            system.ColourOverLife = new Gradient((0, new Colour(1, 0.9f, 0.65f)), (0.5f, new Colour(1, 0.5f, 0.12f)),
                (1, new Colour(0.8f, 0.15f, 0.02f, 0)));
            // Streaks shoot out and then brake: one that starts at 8 times size ends at 2 times
            // size.
            system.SpeedOverLife = Curve.smooth((0, 1), (1, 0.25f));
            system.Shape = new(ParticleShapeKind.Cone, size * 0.2f, 70, Vector3.UnitY);
            renderer.Sprites = [Art.Effects.Spark];
            renderer.Glow = 1;
            renderer.Alignment = ParticleAlignment.Velocity;
            (renderer.Length, renderer.LengthBySpeed) = (2.5f, 0.25f);
        });
        // Kept in a variable because the speed controller below needs the finished system, not
        // only its object.
        var stones = blast.addParticles("Stones", (system, renderer) =>
        {
            // 1.4 seconds cover the longest stone life of 1.3.
            once(system, 1.4f, 12);
            (system.StartLifetime, system.StartSpeed) = (between(0.6f, 1.3f), between(size * 2, size * 4.5f));
            (system.StartSize, system.Gravity) = (between(size * 0.05f, size * 0.13f), 0.9f);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-500, 500));
            system.StartColour = ParticleColour.between(new Colour(0.35f, 0.3f, 0.27f), new Colour(0.62f, 0.56f, 0.5f));
            // Colour and alpha have separate keys here. A stone stays opaque for 80 percent of its
            // life and fades in the rest: one that lives 1 second starts to fade at 0.8.
            system.ColourOverLife = new Gradient([(0, Colour.White)], [(0, 1), (0.8f, 1), (1, 0)]);
            system.Shape = new(ParticleShapeKind.Cone, size * 0.15f, 50, Vector3.UnitY);
            system.Collision = new() { IsEnabled = true, Bounce = 0.35f, Friction = 0.5f };
            // The plane is set on the Collision object made just above, so the order matters. It
            // takes the parent's transform, so stones bounce at the height of the object that was
            // hit, not at that of a child of the blast.
            system.Collision.setPlane(0, parent.Transform);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Chips), ParticleFrames.Random);
        });
        // Farther when research has widened the blast.
        stones.SceneObject.add<ParticleSystemSpeedController>(speed => speed.particleSystemToControl = stones);
        // Five fireballs of ordinary size, started apart by the spread of 0.9 and drifting at up
        // to 0.5.
        blast.addFireball("Side fireballs", size, 5, 0.75f, 0.5f, 0.9f);
        // Speed and spread are zero, so the large fireball stays in the middle. It lives up to
        // 1.15 seconds and outlasts the side ones, which end by 0.75.
        var fireball = blast.addFireball("Fireball", size * 1.75f, 1, 1.15f, 0, 0);
        // addFireball has already set the plain Explosion frames. The variation holds that set and
        // the high one as its choices, so a new set of frames for the main fireball belongs in
        // this list.
        fireball.SceneObject.add<FireballVariation>(variation =>
            variation.Choices = [frames(Art.Effects.Explosion), frames(Art.Effects.ExplosionHigh)]);
        // The cast cuts off the fraction: size 0.7 gives 18.2 and so 18 sparks, at a top speed of
        // 4.2.
        blast.addSparks((int)(26 * size), size * 6);
    });

    /// <summary>Smaller explosions around a large one, farther out with each moment.</summary>
    public static SceneObject addFollowingBlasts(this SceneObject parent, float size) => parent.addChild("Following blasts", blasts =>
    {
        // The rounds overlap in time, since fireballs live 0.85 seconds and the next round starts
        // 0.14 to 0.16 seconds later. Distances are shares of size: at size 2 the circles measure
        // 0.9, 1.5 and 1.9.
        addRound(0.16f, 4, 0.45f);
        addRound(0.3f, 5, 0.75f);
        addRound(0.46f, 6, 0.95f);

        // Adds one system of fireballs and one of lights for a moment. The names repeat with each
        // round, so a child cannot be told from its siblings by name.
        void addRound(float delay, int count, float distance)
        {
            blasts.addParticles("Fireballs", (system, renderer) =>
            {
                strike(system, delay, count, distance, 0.85f);
                (system.StartSize, system.StartRotation) = (between(size * 0.55f, size * 0.85f), between(-35, 35));
                renderer.Sprites = frames(Art.Effects.Explosion);
            });
            blasts.addParticles("Light", (system, renderer) =>
            {
                // Same delay, count and circle as the fireballs, but a shorter life. In the first
                // round the lights are gone at 0.46 seconds and the fireballs at 1.01.
                strike(system, delay, count, distance, 0.3f);
                (system.StartSize, system.StartColour, system.ColourOverLife) = (size * 1.3f, new Colour(1, 0.6f, 0.25f, 0.5f), fading);
                (renderer.Sprites, renderer.Alignment, renderer.Glow) = ([Art.Effects.Glow], ParticleAlignment.Flat, 1);
            });
        }

        // Sets up a burst that waits for its moment. It builds on once and then replaces the burst
        // that once has put at time zero.
        void strike(ParticleSystem system, float delay, int count, float distance, float seconds)
        {
            // The delay is added to the duration so that the late burst still falls within the run
            // of a system that does not loop. The last fireballs need 0.46 + 0.85 = 1.31 seconds.
            once(system, seconds + delay, count);
            // Must come after once, which would otherwise overwrite this with a burst at zero.
            system.Bursts = [new(delay, count)];
            (system.StartLifetime, system.StartSpeed) = (seconds, 0);
            system.Shape = new(ParticleShapeKind.Circle, size * distance, direction: Vector3.UnitY) { Thickness = 0.2f };
        }
    });

    /// <summary>A light that drowns the place in its colour, and a wave of it along the ground.</summary>
    public static void addGazeLight(this SceneObject parent, Colour colour, float size)
    {
        // Both systems hang directly under the parent with no child to group them. The wave takes
        // 0.6 seconds here instead of its default 0.4 and gets its own alpha, whatever alpha the
        // colour came with.
        parent.addShockWave(size, colour.withAlpha(0.55f), 0.6f);
        parent.addParticles("Gaze", (system, renderer) =>
        {
            // Two glows of different size and life lie over each other, so the light is strongest
            // at first and thins out when the shorter one ends. The duration equals the longest
            // life.
            once(system, 0.9f, 2);
            (system.StartLifetime, system.StartSpeed, system.StartSize) = (between(0.6f, 0.9f), 0, between(size * 0.6f, size * 0.9f));
            (system.StartColour, system.ColourOverLife) = (colour.withAlpha(0.8f), fading);
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0.25f, 0) };
            (renderer.Sprites, renderer.Glow, renderer.SortingOrder) = ([Art.Effects.Glow], 1, 2);
        });
    }

    /// <summary>Restless light, until the system is stopped.</summary>
    public static void addPlasma(this SceneObject parent, float size) => parent.addParticles("Plasma", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime, system.StartSpeed) = (30, between(0.12f, 0.3f), 0);
        (system.StartSize, system.SizeOverLife) = (between(size * 0.6f, size * 1.4f), swelling);
        (system.StartColour, system.ColourOverLife) = (new Colour(0.45f, 0.85f, 1, 0.85f), fading);
        // With 30 glows a second that live 0.12 to 0.3 seconds, about four to nine are alive at a
        // time. They have no speed, so the flicker comes from new ones appearing at other places
        // in this small sphere.
        system.Shape = new(ParticleShapeKind.Sphere, size * 0.12f);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
    });

    /// <summary>What a heavy round loses on its way.</summary>
    public static ParticleSystem addRoundSparks(this SceneObject parent) => parent.addParticles("Sparks", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime, system.StartSpeed) = (90, between(0.2f, 0.45f), between(0.2f, 0.7f));
        (system.StartSize, system.SizeOverLife) = (between(0.05f, 0.1f), shrinking);
        // A spark gets a colour between these two. The system below works in world space, so
        // sparks stay where they were shed while the round flies on.
        system.StartColour = ParticleColour.between(new Colour(1, 0.5f, 0.15f), new Colour(1, 0.85f, 0.5f));
        (system.Space, system.Shape, system.HeedsForceFields) = (ParticleSpace.World, new(ParticleShapeKind.Sphere, 0.04f), true);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
    });

    /// <summary>One shot's flash along forward.</summary>
    public static SceneObject addMuzzleFlash(this SceneObject parent, float size = 0.7f) => parent.addChild("Muzzle flash", flash =>
    {
        flash.addParticles("Flash", (system, renderer) =>
        {
            // 0.1 seconds cover the longest flash of 0.08 and the halo's 0.09 below.
            once(system, 0.1f, 1);
            // Speed gives it its direction only.
            (system.StartLifetime, system.StartSpeed) = (between(0.05f, 0.08f), 0.01f);
            (system.StartSize, system.StartColour) = (between(size * 0.8f, size * 1.15f), new Colour(1, 0.78f, 0.42f));
            // Moved forward by 0.42 of size, a little less than half of the picture, which is 0.8
            // to 1.15 of size. At the default size of 0.7 that is about 0.29 units.
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0, size * 0.42f) };
            renderer.Sprites = frames(Art.Effects.Flash);
            renderer.Frames = ParticleFrames.Random;
            renderer.Glow = 1;
            renderer.Alignment = ParticleAlignment.Velocity;
        });
        // Unlike the flash, the halo stays at the muzzle itself and has no direction, so it needs
        // neither speed nor alignment.
        flash.addParticles("Halo", (system, renderer) =>
        {
            once(system, 0.1f, 1);
            system.StartLifetime = 0.09f;
            system.StartSpeed = 0;
            system.StartSize = size * 1.5f;
            (system.StartColour, system.ColourOverLife) = (new Colour(1, 0.6f, 0.25f, 0.5f), fading);
            system.Shape = new(ParticleShapeKind.Point);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
        });
    });

    /// <summary>Glowing scrap along forward, thrown when it is told to. Each piece hurts one target.</summary>
    public static ParticleSystem addPellets(this SceneObject gun, float range, int targets)
    {
        // The range is kept by lifetime, not by a check of distance. At range 6 a pellet lives 6 /
        // 12 = 0.5 seconds and, at speeds of 11 to 13, gets 5.5 to 6.5 units far.
        var pellets = gun.addParticles("Pellets", (system, renderer) =>
        {
            // Without this the gun would throw its pellets as soon as its object became active.
            // The returned system is what the caller starts.
            system.PlaysWhenActivated = false;
            (system.StartSpeed, system.StartLifetime) = (between(11, 13), range / 12);
            (system.StartSize, system.StartColour) = (between(0.05f, 0.09f), new Colour(1, 0.75f, 0.4f));
            system.Shape = new(ParticleShapeKind.Cone, 0.02f, 24);
            // The parameter targets is a layer number, which Layers.mask turns into a mask. Losing
            // the whole lifetime at a hit ends the pellet there, which keeps it from hurting a
            // second target.
            system.Collision = new()
            {
                IsEnabled = true,
                Kind = ParticleCollisionKind.World,
                LayerMask = Layers.mask(targets),
                LifetimeLoss = 1,
                SendsMessages = true,
            };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            (renderer.Alignment, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 0.03f);
        });
        // Both components go on the object that carries the system, and they depend on the
        // collision messages switched on above.
        pellets.SceneObject.add<ParticleSystemCollisionDispatcher>();
        pellets.SceneObject.add<WeaponParticleDamageInflictor>();
        return pellets;
    }

    /// <summary>Straight down the screen, from something heavy that comes down.</summary>
    public static void addBrakingJet(this SceneObject parent, float length) => parent.addParticles("Jet", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime) = (90, between(0.16f, 0.26f));
        (system.StartSpeed, system.StartSize) = (between(length * 4, length * 5), between(0.45f, 0.7f));
        // Replaces the world space that addParticles sets first, so the jet moves along with the
        // thing that brakes and is not left behind above it.
        system.Space = ParticleSpace.Local;
        // Runs from pale blue at the nozzle through orange to a red that is fully transparent, so
        // the end of the jet has no hard edge.
        system.ColourOverLife = new Gradient((0, new Colour(0.75f, 0.9f, 1, 0.8f)), (0.35f, new Colour(1, 0.7f, 0.3f, 0.6f)), (1, new Colour(1, 0.3f, 0.1f, 0)));
        system.SizeOverLife = shrinking;
        // Speed times life gives the reach: from 4 * 0.16 = 0.64 to 5 * 0.26 = 1.3 times length.
        // Change speed and life together to keep it.
        system.Shape = new(ParticleShapeKind.Cone, 0.08f, 4, -Vector3.UnitY);
        (renderer.Sprites, renderer.Glow, renderer.SortingLayerId) = ([Art.Effects.Glow], 1, GlobalSortingsLayers.inFrontOfDefault);
    });

    /// <summary>What the engines of a flying unit leave in the air behind it.</summary>
    public static void addExhaust(this SceneObject unit, float size) => unit.addParticles("Exhaust", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime) = (26, between(0.35f, 0.6f));
        (system.StartSpeed, system.StartSize) = (between(0.8f, 1.3f), between(size * 0.6f, size));
        (system.StartRotation, system.SizeOverLife) = (between(-180, 180), swelling);
        (system.StartColour, system.ColourOverLife) = (new Colour(0.8f, 0.88f, 0.95f, 0.2f), pulse(0.15f));
        // Blows backward, since forward is the positive Z axis. World space, set by addParticles,
        // leaves the smoke hanging along the path. The component added at the end goes on the
        // exhaust's own child, not on the unit.
        system.Shape = new(ParticleShapeKind.Cone, 0.06f, 5, -Vector3.UnitZ);
        (renderer.Sprites, renderer.Frames, renderer.SortingLayerId) = (frames(Art.Effects.Smoke), ParticleFrames.Random, GlobalSortingsLayers.air);
    }).SceneObject.add<AlignWithUnitVelocity>();

    /// <summary>A stream of glowing rounds along forward that end on whatever they meet on the layers of the mask.</summary>
    public static SceneObject addTracers(this SceneObject parent, float range, int layerMask = -1) =>
        parent.addParticles("Tracers", (system, renderer) =>
        {
            // Together with the lifetime below this sets how many rounds are in the air: at range
            // 6 they live 0.5 seconds, so about 7.
            system.Rate = 14;
            system.StartSpeed = 12;
            // The divisor is the StartSpeed above, so the two must change together or the rounds
            // no longer end at the range.
            system.StartLifetime = range / 12;
            system.StartSize = 0.06f;
            system.StartColour = new Colour(1, 0.8f, 0.45f);
            system.Shape = new(ParticleShapeKind.Cone, 0.01f, 1.5f);
            // Here layerMask is a finished mask, unlike the layer numbers that addPellets and
            // addStream take. The default of -1 has all bits set and so stands for every layer.
            system.Collision = new()
            {
                IsEnabled = true,
                Kind = ParticleCollisionKind.World,
                LayerMask = layerMask,
                LifetimeLoss = 1,
                SendsMessages = true,
            };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            (renderer.Alignment, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 0.04f);
        }).SceneObject;

    /// <summary>The fire of many barrels along forward: rounds that live as long as their way takes, and one flickering flash.</summary>
    /// <param name="stoppedBy">The layers on which rounds end before that.</param>
    public static ParticleSystemController addStream(this SceneObject parent, Colour colour, float roundsPerSecond, int stoppedBy, float size = 1) =>
        parent.addChild("Stream", stream =>
    {
        // Only this system goes into the controller's list at the end, so wake and flash are not
        // in it. As set here, rounds fly 17 * 0.25 = 4.25 units.
        var rounds = stream.addParticles("Rounds", (system, renderer) =>
        {
            (system.Rate, system.StartSpeed, system.StartLifetime) = (roundsPerSecond, 17, 0.25f);
            (system.StartSize, system.StartColour) = (between(0.07f * size, 0.11f * size), colour);
            // Half of its length lies behind a round.
            system.Shape = new(ParticleShapeKind.Cone, 0.03f, 0.8f) { Position = new(0, 0, 0.3f) };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            (renderer.Alignment, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 0.05f);
            // A round ends at its first hit, and its messages feed the dispatchers added below.
            system.Collision = new()
            {
                IsEnabled = true,
                Kind = ParticleCollisionKind.World,
                LayerMask = Layers.mask(stoppedBy),
                LifetimeLoss = 1,
                SendsMessages = true,
            };
        });
        // Only streams larger than the default size get the glow.
        if (size > 1) rounds.SceneObject.addWakeOfRounds(colour, size, stoppedBy);
        rounds.SceneObject.add<ParticleSystemCollisionDispatcher>();
        rounds.SceneObject.add<ParticleCollisionEffectDispatcher>();
        // Hangs under the rounds, not under the stream. At 24 a second and lives of 0.04 to 0.07
        // seconds about one flash is visible at a time, with short gaps, which makes it flicker.
        rounds.SceneObject.addParticles("Flash", (system, renderer) =>
        {
            system.PlaysWhenActivated = false;
            // Speed gives it its direction only.
            (system.Rate, system.StartSpeed, system.StartLifetime) = (24, 0.01f, between(0.04f, 0.07f));
            (system.StartSize, system.StartColour) = (between(0.4f * size, 0.75f * size), Colour.lerp(colour, new Colour(1, 0.7f, 0.35f), 0.5f));
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0, 0.22f) };
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Flash), ParticleFrames.Random);
            (renderer.Glow, renderer.Alignment) = (1, ParticleAlignment.Velocity);
        });
        // The flash keeps its own short life.
        stream.add<ParticleSystemController>(controller => controller.particleSystems.Add(rounds));
    }).getComponent<ParticleSystemController>()!;

    /// <summary>Air that glows around heavy rounds, so that their way is seen from afar.</summary>
    private static void addWakeOfRounds(this SceneObject rounds, Colour colour, float size, int stoppedBy) =>
        rounds.addParticles("Wake", (system, renderer) =>
    {
        // The wake does not start by itself when its object becomes active. Its speed of 17 is
        // that of the rounds, so the glow keeps pace with them; change both together.
        system.PlaysWhenActivated = false;
        (system.Rate, system.StartSpeed, system.StartLifetime) = (45, 17, 0.5f);
        (system.StartSize, system.StartColour) = (0.3f * size, Colour.lerp(colour, new(0.1f, 0.4f, 1), 0.6f).withAlpha(0.55f));
        system.ColourOverLife = fading;
        system.Shape = new(ParticleShapeKind.Cone, 0.02f, 0.5f) { Position = new(0, 0, 0.5f) };
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
        (renderer.Alignment, renderer.Length) = (ParticleAlignment.Velocity, 2.2f);
        // Stops on the same layer as the rounds. SendsMessages is left out here, since hits are
        // reported by the rounds.
        system.Collision = new()
        {
            IsEnabled = true,
            Kind = ParticleCollisionKind.World,
            LayerMask = Layers.mask(stoppedBy),
            LifetimeLoss = 1,
        };
    });

    /// <summary>Drops and a mist of something wet.</summary>
    public static SceneObject addSplash(this SceneObject parent, Colour colour, float size = 1) => parent.addChild("Splash", splash =>
    {
        // The dust takes the liquid's colour instead of its own brown and so serves as the mist.
        splash.addDust(size * 0.5f, colour.withAlpha(0.4f));
        splash.addParticles("Drops", (system, renderer) =>
        {
            once(system, 1, 22);
            (system.StartLifetime, system.StartSpeed) = (between(0.35f, 0.75f), between(size, size * 3));
            (system.StartSize, system.Gravity) = (between(size * 0.05f, size * 0.14f), 0.9f);
            (system.StartColour, system.SizeOverLife) = (ParticleColour.between(colour,
                Colour.lerp(colour, Colour.White, 0.35f)), shrinking);
            // The drops have no ground to land on, as no collision is set. They arc down under
            // gravity and shrink to nothing by the end of their lives.
            system.Shape = new(ParticleShapeKind.Cone, size * 0.08f, 60, Vector3.UnitY);
            renderer.Sprites = [Art.Effects.Drop];
            (renderer.Alignment, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 0.03f);
        });
    });

    /// <summary>
    /// Shared by the main fireball and the side ones. Speed is the upper limit of a random drift,
    /// and Curve.Falling slows it over life. Lifetimes stay within 80 to 100 percent of seconds, so
    /// they fit the duration.
    /// </summary>
    private static ParticleSystem addFireball(this SceneObject parent, string name, float size, int count, float seconds, float speed,
        float spread) =>
        parent.addParticles(name, (system, renderer) =>
        {
            once(system, seconds, count);
            (system.StartLifetime, system.StartSpeed) = (between(seconds * 0.8f, seconds), between(0, speed));
            (system.StartSize, system.SpeedOverLife) = (between(size * 0.9f, size * 1.1f), Curve.Falling);
            // Several fireballs may be turned any way, which hides that they share the same
            // pictures. A single one tilts by 35 degrees at most and so stays roughly upright.
            system.StartRotation = count > 1 ? between(0, 360) : between(-35, 35);
            // At size 1 a spread of 0.9 gives a cone base of 0.45, and a spread of 0 gives a
            // single point.
            system.Shape = new(ParticleShapeKind.Cone, spread * size * 0.5f, 60, Vector3.UnitY) { Position = new(0, size * 0.15f, 0) };
            renderer.Sprites = frames(Art.Effects.Explosion);
        });

    /// <summary>
    /// Makes the system play a single time: no loop, no steady rate, and count particles at the
    /// start. It overwrites Bursts, so other bursts must be set after it, and the caller still has
    /// to set StartLifetime.
    /// </summary>
    private static void once(ParticleSystem system, float seconds, int count)
    {
        system.Loops = false;
        system.Duration = seconds;
        system.Rate = 0;
        system.Bursts = [new(0, count)];
    }
}
