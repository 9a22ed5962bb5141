/*
 * Builds the looks of fire, fuel and molten ground by stacking particle systems, each set up once
 * in a lambda and then left to run. The flame jet and the fuel stream return a
 * ParticleSystemController through which the caller stops them, while ground fire and hot ground
 * return their scene object and the rest hang on the parent. Effects that take seconds emit for a
 * limited time, and their last particles may outlive it a little. Local functions such as burn,
 * lie and keepOn give the layers of one effect their common settings. They replace the whole
 * Shape, so they have to run before a layer's own changes.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

public static partial class ParticleLooks
{
    /// <summary>Rolling fire, without the smoke that an explosion ends in.</summary>
    private static readonly Sprite[] rollingFire = frames(Art.Effects.Explosion)[..13];

    /// <summary>Fire thrown along forward, until the system is stopped: a thin bright jet that breaks up into rolling flames.</summary>
    /// <param name="range">Units that the flames reach.</param>
    /// <param name="heat">From 0 (orange) to 1 (white).</param>
    /// <param name="start">Units from the middle of the tower to the nozzle.</param>
    public static ParticleSystemController addFlameJet(this SceneObject parent, float range = 3, float heat = 0, float start = 0) =>
        parent.addChild("Flame jet", jet =>
    {
        // Speed and lifetime both grow with range. For a range of 3 the speed is 9.3 and a flame
        // lives 0.72 s, which would carry it 6.7 units, but SpeedOverLife slows it to 0.12 of its
        // speed and so cuts that down a lot.
        var speed = range * 3.1f;
        // At 95 flames a second and a range of 3, about 68 are alive, well under the 130 allowed.
        // The lifetime grows with range, so the cap starts to thin the jet once flames live longer
        // than 1.37 s, at a range of about 5.7.
        var flames = jet.addParticles("Flames", (system, renderer) =>
        {
            (system.Rate, system.MostParticles) = (95, 130);
            (system.StartLifetime, system.StartSpeed) = (range * 0.24f, between(speed * 0.8f, speed));
            (system.StartSize, system.StartRotation) = (between(range * 0.3f, range * 0.42f), between(0, 360));
            (system.RotationSpeed, system.Gravity) = (between(-160, 160), -0.05f);
            (system.SizeOverLife, system.SpeedOverLife) = (Curve.smooth((0, 0.14f), (0.35f, 0.5f), (0.8f, 1), (1, 0.8f)),
                Curve.smooth((0, 1), (0.45f, 0.6f), (1, 0.12f)));
            // Heat changes just the first two keys, so flames of any heat end in the same orange
            // and red. A heat of 0.5 starts them at (1, 0.925, 0.8, 0.55), halfway between both
            // colours.
            system.ColourOverLife = new Gradient(
                (0, Colour.lerp(new(1, 0.85f, 0.6f, 0.5f), new(1, 1, 1, 0.6f), heat)),
                (0.4f, Colour.lerp(new(1, 0.85f, 0.7f, 0.7f), new(1, 0.95f, 0.85f, 0.75f), heat)),
                (0.75f, new(1, 0.7f, 0.5f, 0.5f)), (1, new(0.8f, 0.35f, 0.2f, 0)));
            (system.Turbulence, system.TurbulenceSize) = (range * 1.6f, range * 0.35f);
            // Forward is z here. All six layers of the jet use the same start, so that they leave
            // from one nozzle; change one and the others have to follow.
            system.Shape = new(ParticleShapeKind.Cone, 0.03f, 4) { Position = new(0, 0, start) };
            // Of the layers of the jet, this is the one that sets a collision. Flames lose part of
            // their life where they hit the particleObstruction layer, and no messages are asked
            // for, so the jet itself reports no hits.
            system.Collision = new()
            {
                IsEnabled = true,
                Kind = ParticleCollisionKind.World,
                LayerMask = Layers.mask(GlobalLayers.particleObstruction),
                Friction = 0.5f,
                LifetimeLoss = 0.3f,
            };
            (renderer.Sprites, renderer.Glow) = (rollingFire, 0.45f);
        });
        // The core and the four layers after it hang under the scene object of the flames instead
        // of under jet, and the controller's list gets the flames alone.
        flames.SceneObject.addParticles("Core", (system, renderer) =>
        {
            (system.Rate, system.MostParticles) = (60, 40);
            (system.StartLifetime, system.StartSpeed) = (between(0.14f, 0.26f), speed);
            (system.StartSize, system.SizeOverLife) = (between(0.1f, 0.2f), Curve.smooth((0, 0.5f), (1, 1.3f)));
            system.ColourOverLife = new Gradient(
                (0, Colour.lerp(new(1, 0.85f, 0.5f, 0.9f), new(0.85f, 0.95f, 1), heat)), (1, new(1, 0.5f, 0.15f, 0)));
            // The lifetime of the core doesn't grow with range, but its speed does. At a range of
            // 3 it flies 1.3 to 2.4 units, so it stays a bright root inside the longer flames.
            system.Shape = new(ParticleShapeKind.Cone, 0.01f, 1.5f) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
            (renderer.Alignment, renderer.Length) = (ParticleAlignment.Velocity, 3.5f);
        });
        // In front of those that they lick at.
        flames.SceneObject.addParticles("Tongues", (system, renderer) =>
        {
            (system.Rate, system.MostParticles, system.StartLifetime) = (36, 40, range * 0.22f);
            (system.StartSpeed, system.StartSize) = (between(speed * 0.7f, speed * 0.95f), between(range * 0.16f, range * 0.28f));
            (system.StartRotation, system.RotationSpeed) = (between(-40, 40), between(-90, 90));
            system.SpeedOverLife = Curve.smooth((0, 1), (0.45f, 0.6f), (1, 0.1f));
            (system.Turbulence, system.TurbulenceSize, system.Gravity) = (range * 1.6f, range * 0.3f, -0.12f);
            // Clear for the first 0.35 of their life, so that tongues show up some way along the
            // jet and leave the core at the nozzle uncovered. At a range of 3 they live 0.66 s and
            // stay hidden for 0.23 s.
            system.ColourOverLife = new Gradient((0, Colour.Clear), (0.35f, Colour.Clear), (0.6f, new(1, 0.85f, 0.65f, 0.75f)),
                (1, new(1, 0.4f, 0.15f, 0)));
            system.Shape = new(ParticleShapeKind.Cone, 0.03f, 5) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Glow) = (frames(Art.Effects.Flame), 0.5f);
            renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        });
        flames.SceneObject.addParticles("Embers", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (22, between(0.4f, 0.9f));
            (system.StartSpeed, system.SpeedOverLife) = (between(speed * 0.5f, speed), Curve.smooth((0, 1), (0.5f, 0.3f), (1, 0.15f)));
            (system.StartSize, system.SizeOverLife) = (between(0.04f, 0.08f), shrinking);
            system.StartColour = ParticleColour.between(new Colour(1, 0.45f, 0.1f), new Colour(1, 0.8f, 0.35f));
            (system.Turbulence, system.TurbulenceSize) = (range * 2.5f, 0.5f);
            system.Shape = new(ParticleShapeKind.Cone, 0.03f, 9) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        });
        flames.SceneObject.addParticles("Smoke", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (8, between(0.7f, 1.2f));
            (system.StartSpeed, system.SpeedOverLife) = (between(speed * 0.55f, speed * 0.7f), Curve.smooth((0, 1), (0.4f, 0.4f), (1, 0.05f)));
            (system.StartSize, system.SizeOverLife) = (between(range * 0.28f, range * 0.45f), swelling);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-30, 30));
            (system.StartColour, system.Gravity) = (new Colour(0.13f, 0.115f, 0.105f, 0.4f), -0.09f);
            // Hidden until 0.45 of its life, which is 0.32 to 0.54 s after it left the nozzle.
            // Smoke thus shows where flames are already dying, although it is emitted together
            // with them.
            system.ColourOverLife = new Gradient((0, Colour.Clear), (0.45f, Colour.Clear), (0.65f, Colour.White), (1, Colour.Clear));
            system.Shape = new(ParticleShapeKind.Cone, 0.03f, 6) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
            renderer.SortingOrder = -1;
        });
        // With 16 a second that live 0.3 s, about five patches overlap at a time, which keeps the
        // light steady. They move at 0.6 of the speed, so at a range of 3 they end 1.7 units from
        // the nozzle.
        flames.SceneObject.addParticles("Light", (system, renderer) =>
        {
            (system.Rate, system.StartLifetime) = (16, 0.3f);
            (system.StartSpeed, system.StartSize) = (speed * 0.6f, between(range * 0.6f, range * 0.9f));
            (system.StartColour, system.ColourOverLife) = (new Colour(1, 0.45f, 0.12f, 0.16f), pulse(0.5f));
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Glow, renderer.Alignment) = ([Art.Effects.Glow], 1, ParticleAlignment.Flat);
            // Below the smoke at -1 and the flames, so that the light seems to fall on what is
            // behind the jet.
            renderer.SortingOrder = -2;
        });
        // What goes along keeps its own life.
        jet.add<ParticleSystemController>(controller => controller.particleSystems.Add(flames));
    }).getComponent<ParticleSystemController>()!;

    /// <summary>Burning fuel thrown level along forward; it falls in an arc and tells where it lands.</summary>
    public static ParticleSystemController addFuelStream(this SceneObject parent, float start, bool isBurning, bool isHot = false) =>
        parent.addChild("Fuel stream", stream =>
    {
        // All drops fly alike, so that walls don't depend on chance.
        var drops = stream.addParticles("Drops", (system, renderer) =>
        {
            (system.Rate, system.MostParticles, system.Gravity) = (70, 80, 1);
            (system.StartLifetime, system.StartSpeed) = (1.5f, 8);
            (system.StartSize, system.SizeOverLife) = (isBurning ? 0.17f : 0.085f, Curve.smooth((0, 0.6f), (0.2f, 1.1f)));
            system.StartColour = isBurning ? (ParticleColour)new Colour(1, 0.55f, 0.2f, 0.85f) : ParticleColour.between(new Colour(0.5f, 0.3f, 0.1f), new Colour(0.85f, 0.58f, 0.26f));
            // A point gives no spread, and lifetime, speed and gravity are fixed numbers, so each
            // drop follows the same arc. Putting a cone or between(...) here would scatter the
            // places of impact. The cap of 80 is reached when drops fly longer than 1.14 s at 70 a
            // second.
            system.Shape = new(ParticleShapeKind.Point) { Position = new(0, 0, start) };
            // A drop loses its whole life at the first hit, so it neither bounces nor lands twice.
            // SendsMessages is how the landing gets told.
            system.Collision = new() { IsEnabled = true, LifetimeLoss = 1, SendsMessages = true };
            (renderer.Sprites, renderer.Glow) = ([isBurning ? Art.Effects.Glow : Art.Effects.Drop], isBurning ? 1 : 0);
            (renderer.Alignment, renderer.Length, renderer.LengthBySpeed) = (ParticleAlignment.Velocity, 1.6f, isBurning ? 0.03f : 0.012f);
        });
        // They don't reach the ground, and take their speed from the drops.
        var trail = stream.addParticles("Flames", (system, renderer) =>
        {
            (system.Rate, system.MostParticles, system.Gravity) = (100, 100, 1);
            (system.StartLifetime, system.StartSpeed) = (between(0.2f, 0.38f), 8);
            (system.StartSize, system.StartRotation) = (isBurning ? between(0.34f, 0.6f) : between(0.04f, 0.11f), between(0, 360));
            (system.SizeOverLife, system.SpeedOverLife) = (Curve.smooth((0, 0.25f), (0.5f, 0.8f), (1, 1)), Curve.smooth((0, 1), (1, 0.8f)));
            (system.Turbulence, system.TurbulenceSize) = (3.5f, 0.6f);
            // The gradient below is the same for burning and unburnt fuel; the difference comes
            // from this start colour, the size and the sprites.
            system.StartColour = isBurning ? Colour.White : new Colour(0.72f, 0.48f, 0.2f);
            system.ColourOverLife = new Gradient((0, new(1, 0.9f, 0.7f, 0.7f)), (0.6f, new(1, 0.7f, 0.45f, 0.6f)), (1, new(0.9f, 0.4f, 0.2f, 0)));
            system.Shape = new(ParticleShapeKind.Cone, 0.02f, 2) { Position = new(0, 0, start) };
            (renderer.Sprites, renderer.Glow) = isBurning ? (rollingFire, 0.5f) : ([Art.Effects.Drop], 0);
        });
        // Has to come after both lambdas, since it overwrites sizes, colours, sprites and glow
        // that they set. It does so whatever isBurning is, but the stretching of the drops by
        // their speed still follows isBurning.
        if (isHot) stream.addHotStream(drops, trail);
        // Both systems hang directly on stream, so both go into the list. The getComponent below
        // relies on this add for a result that isn't null.
        stream.add<ParticleSystemController>(controller =>
        {
            controller.particleSystems.AddRange([drops, trail]);
            controller.collideWithSceneBase = true;
        });
    }).getComponent<ParticleSystemController>()!;

    /// <summary>Turns burning fuel blue, as the hottest flames are.</summary>
    private static void addHotStream(this SceneObject stream, ParticleSystem drops, ParticleSystem trail)
    {
        (drops.StartSize, drops.StartColour) = (0.26f, new Colour(0.4f, 0.7f, 1));
        (trail.StartSize, trail.StartColour) = (between(0.4f, 0.75f), Colour.White);
        // Replaces the orange gradient of the trail, which would otherwise colour the white start
        // colour as before.
        trail.ColourOverLife = new Gradient((0, new(0.35f, 0.65f, 1, 0.8f)), (0.5f, new(0.2f, 0.4f, 1, 0.55f)), (1, new(0.7f, 0.3f, 0.6f, 0)));
        // The trail's rolling fire is painted in its own colours, so it gives way to the plain
        // glow here, which takes the blue of the start colour and the gradient. Both renderers
        // were already in use when the systems were set up.
        foreach (var system in new[] { drops, trail }) (system.Renderer!.Sprites, system.Renderer.Glow) = ([Art.Effects.Glow], 1);
    }

    /// <summary>Blue tongues at the foot of a fire.</summary>
    public static void addBlueFlames(this SceneObject parent, float radius, float size, float seconds) =>
        parent.addParticles("Blue flames", (system, renderer) =>
    {
        (system.Loops, system.Duration, system.Rate) = (false, seconds, curve(Curve.smooth((0, 1), (0.6f, 1), (1, 0)), 24));
        (system.StartLifetime, system.StartSpeed) = (between(0.2f, 0.45f), between(size * 1.2f, size * 2.6f));
        (system.StartSize, system.SizeOverLife) = (between(size * 0.5f, size), shrinking);
        // Ends at an alpha of 0, so that flames born just before the emission stops fade out by
        // themselves, at most 0.45 s after seconds have passed.
        system.ColourOverLife = new Gradient((0, new(0.3f, 0.6f, 1, 0.3f)), (0.5f, new(0.08f, 0.3f, 1, 0.34f)), (1, new(0.15f, 0.1f, 0.8f, 0)));
        // Fires that stand on something give the cone an upward direction. The jets above leave it
        // out and go along forward.
        system.Shape = new(ParticleShapeKind.Cone, radius, 8, Vector3.UnitY);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
        (renderer.Alignment, renderer.Length) = (ParticleAlignment.Velocity, 2.2f);
    });

    /// <summary>Fire that has soaked into the ground: many small flames over an area, until they die down.</summary>
    /// <param name="radius">Of the area.</param>
    /// <param name="density">Flames a second.</param>
    public static SceneObject addGroundFire(this SceneObject parent, float radius, float size, float density, float seconds) =>
        parent.addChild("Ground fire", fire =>
    {
        // Shared by all five layers, so that they die down together; burn multiplies it by the
        // rate of each. With a density of 40 and 10 seconds, flames come at 40 a second until
        // second 6 and then ever fewer until second 10.
        var dying = Curve.smooth((0, 1), (0.6f, 1), (1, 0));
        fire.addParticles("Light", (system, renderer) =>
        {
            // The 5 is there whatever the density, so that even a sparse fire lights its
            // surroundings: a density of 40 gives 9.8 a second. The speed is 0, so the cone only
            // scatters the places where the light appears.
            burn(system, 5 + density * 0.12f, radius * 0.7f);
            (system.StartLifetime, system.StartSpeed) = (0.5f, 0);
            (system.StartSize, system.StartColour) = (between(radius * 1.6f + size, radius * 2.4f + size), new Colour(1, 0.4f, 0.1f, 0.17f));
            system.ColourOverLife = pulse(0.4f);
            (renderer.Sprites, renderer.Alignment, renderer.Glow) = ([Art.Effects.Glow], ParticleAlignment.Flat, 1);
            renderer.SortingOrder = -2;
        });
        // The fuel itself, on the ground.
        fire.addParticles("Glow", (system, renderer) =>
        {
            // One glow for five flames. It takes the full radius, as the flames do, so that flames
            // stand on ground that burns.
            burn(system, density * 0.2f, radius);
            (system.StartLifetime, system.StartSpeed) = (between(0.7f, 1.2f), 0);
            (system.StartSize, system.SizeOverLife) = (between(size * 1.1f, size * 1.9f), Curve.smooth((0, 0.6f), (0.3f, 1), (1, 1.1f)));
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-30, 30));
            system.ColourOverLife = new Gradient((0, Colour.Clear), (0.25f, new(1, 0.6f, 0.35f, 0.55f)), (1, new(0.8f, 0.2f, 0.1f, 0)));
            (renderer.Sprites, renderer.Alignment, renderer.Glow) = (rollingFire, ParticleAlignment.Flat, 0.5f);
            renderer.SortingOrder = -2;
        });
        fire.addParticles("Flames", (system, renderer) =>
        {
            // The height of a flame follows size: speed times lifetime gives 0.32 to 2.55 times
            // size, before turbulence moves it. The radius decides only where flames start, so a
            // larger area with the same density burns more thinly.
            burn(system, density, radius);
            (system.StartLifetime, system.StartSpeed) = (between(0.35f, 0.75f), between(size * 0.9f, size * 3.4f));
            (system.StartSize, system.StartRotation) = (between(size * 0.5f, size * 1.1f), between(-20, 20));
            (system.RotationSpeed, system.SizeOverLife) = (between(-35, 35), Curve.smooth((0, 0.45f), (0.25f, 1), (1, 0.35f)));
            (system.Turbulence, system.TurbulenceSize) = (size * 2.2f, size);
            system.ColourOverLife = new Gradient((0, new(1, 0.8f, 0.55f, 0.2f)), (0.2f, new(1, 0.85f, 0.65f, 0.8f)),
                (0.7f, new(1, 0.6f, 0.35f, 0.6f)), (1, new(0.9f, 0.3f, 0.1f, 0)));
            (renderer.Sprites, renderer.Glow) = (frames(Art.Effects.Flame), 0.25f);
        });
        fire.addParticles("Smoke", (system, renderer) =>
        {
            // Like the light, smoke has a base rate, so a low density still smokes. A density of
            // 40 gives 5.4 puffs a second, against 40 flames.
            burn(system, 3 + density * 0.06f, radius);
            (system.StartLifetime, system.StartSpeed) = (between(0.9f, 1.6f), between(0.5f, 0.9f));
            (system.StartSize, system.SizeOverLife) = (between(size * 0.8f, size * 1.5f), swelling);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-20, 20));
            (system.StartColour, system.ColourOverLife) = (new Colour(0.14f, 0.125f, 0.115f, 0.34f), comingAndGoing);
            // Lifts the smoke to start near the tips of the flames. It changes the shape that burn
            // has just made, so it would be lost if burn ran after it.
            system.Shape.Position = new(0, size * 0.8f, 0);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
            renderer.SortingOrder = -1;
        });
        fire.addParticles("Embers", (system, renderer) =>
        {
            burn(system, density * 0.15f, radius);
            (system.StartLifetime, system.StartSpeed) = (between(0.6f, 1.2f), between(0.5f, 1.3f));
            (system.StartSize, system.SizeOverLife) = (between(0.04f, 0.08f), shrinking);
            system.StartColour = ParticleColour.between(new Colour(1, 0.45f, 0.1f), new Colour(1, 0.75f, 0.3f));
            (system.Turbulence, system.TurbulenceSize) = (3, 0.6f);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        });

        // Loops is off and the rate falls to 0 at the end of seconds, so nothing has to stop the
        // fire. Particles already in the air live out their own lifetime after that.
        void burn(ParticleSystem system, float rate, float width)
        {
            (system.Loops, system.Duration, system.Rate) = (false, seconds, curve(dying, rate));
            system.Shape = new(ParticleShapeKind.Cone, width, 8, Vector3.UnitY);
        }
    });

    /// <summary>Ground that a hot shell has melted: it glows, cracks and smokes until it is cold.</summary>
    public static SceneObject addHotGround(this SceneObject parent, float radius, float seconds) => parent.addChild("Hot ground", heat =>
    {
        // Runs over the life of a spot, not over the clock: up to full heat within the first 0.04,
        // then from yellow through orange to dark red. A spot that lives 10 s is at its hottest
        // after 0.4 s.
        var cooling = new Gradient((0, Colour.Clear), (0.04f, new(1, 0.75f, 0.45f)), (0.5f, new(1, 0.5f, 0.25f, 0.85f)),
            (0.85f, new(0.9f, 0.25f, 0.1f, 0.5f)), (1, new(0.6f, 0.1f, 0, 0)));
        heat.addParticles("Glow", (system, renderer) =>
        {
            // A single spot with a width of 0 sits right in the middle. Its size is a diameter, so
            // 2.7 times the radius reaches 1.35 radii out and the light spills over the edge.
            lie(system, renderer, 1, 0);
            (system.StartSize, system.StartColour) = (radius * 2.7f, new Colour(1, 0.35f, 0.08f, 0.32f));
            renderer.Sprites = [Art.Effects.Glow];
        });
        heat.addParticles("Burnt", (system, renderer) =>
        {
            // The layer is burnt ground and must not shine, so the colours, glow and order that
            // lie gives are replaced below. These lines have to stay after the call.
            lie(system, renderer, 1, 0);
            (system.StartSize, system.StartRotation) = (radius * 2.5f, between(0, 360));
            system.ColourOverLife = comingAndGoing;
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Scorch), ParticleFrames.Random);
            (renderer.Glow, renderer.SortingOrder) = (0, -1);
        });
        heat.addParticles("Melt", (system, renderer) =>
        {
            // Blots start within 0.6 of the radius and reach up to 0.55 further, so the melt
            // covers the middle and ends near 1.15 radii.
            lie(system, renderer, 12, radius * 0.6f);
            (system.StartSize, system.StartRotation) = (between(radius * 0.6f, radius * 1.1f), between(0, 360));
            system.StartColour = ParticleColour.between(new Colour(0.9f, 0.2f, 0.03f, 0.3f), new Colour(1, 0.4f, 0.08f, 0.3f));
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        });
        heat.addParticles("Slag", (system, renderer) =>
        {
            // Small bits spread nearly to the edge, where the larger blots of the melt are thin.
            lie(system, renderer, 46, radius * 0.95f);
            system.StartSize = between(radius * 0.08f, radius * 0.3f);
            system.StartColour = ParticleColour.between(new Colour(1, 0.42f, 0.08f, 0.8f), new Colour(1, 0.7f, 0.3f, 0.8f));
            renderer.Sprites = [Art.Effects.Glow];
        });
        heat.addParticles("Smoke", (system, renderer) =>
        {
            // Smoke and embers are emitted over time, unlike the spots that lie on the ground.
            // They also stay out of the layer behind the default one, because keepOn doesn't touch
            // the renderer.
            keepOn(system, 5, radius * 0.7f);
            (system.StartLifetime, system.StartSpeed) = (between(1, 1.8f), between(0.35f, 0.7f));
            (system.StartSize, system.SizeOverLife) = (between(0.35f, 0.7f), swelling);
            (system.StartRotation, system.RotationSpeed) = (between(0, 360), between(-20, 20));
            (system.StartColour, system.ColourOverLife) = (new Colour(0.2f, 0.17f, 0.15f, 0.28f), comingAndGoing);
            (renderer.Sprites, renderer.Frames) = (frames(Art.Effects.Smoke), ParticleFrames.Random);
        });
        heat.addParticles("Embers", (system, renderer) =>
        {
            keepOn(system, 16, radius * 0.8f);
            (system.StartLifetime, system.StartSpeed) = (between(0.6f, 1.3f), between(0.4f, 1.1f));
            (system.StartSize, system.SizeOverLife) = (between(0.04f, 0.08f), shrinking);
            system.StartColour = ParticleColour.between(new Colour(1, 0.45f, 0.1f), new Colour(1, 0.75f, 0.3f));
            (system.Turbulence, system.TurbulenceSize) = (3, 0.6f);
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        });

        // Below the feet of those who stand there.
        void lie(ParticleSystem system, ParticleRenderer renderer, int count, float width)
        {
            // Emits the whole count a single time. The spots last nearly as long as the effect,
            // between 0.8 and 1 times seconds, so they go cold one after another instead of all at
            // once.
            once(system, seconds, count);
            (system.StartLifetime, system.StartSpeed) = (between(seconds * 0.8f, seconds), 0);
            system.ColourOverLife = cooling;
            // The circle faces up so that the spots are scattered over the ground. With a width of
            // 0 there is nothing to scatter, and a point puts them in the middle.
            system.Shape = width > 0 ? new(ParticleShapeKind.Circle, width, direction: Vector3.UnitY) : new(ParticleShapeKind.Point);
            (renderer.Alignment, renderer.Glow, renderer.SortingLayerId) = (ParticleAlignment.Flat, 1, GlobalSortingsLayers.behindDefault);
        }

        // Stops 0.8 s early, so that the last smoke and embers don't hang about long over cold
        // ground: embers are gone 0.5 s after seconds at the latest, smoke after 1 s. It needs
        // seconds above 0.8 for a duration that is positive.
        void keepOn(ParticleSystem system, float rate, float width)
        {
            (system.Loops, system.Duration) = (false, seconds - 0.8f);
            // Falls off with the heat but doesn't reach 0: embers begin at 16 a second, are at
            // 12.8 halfway and at 3.2 when the emission ends.
            system.Rate = curve(Curve.smooth((0, 1), (0.5f, 0.8f), (1, 0.2f)), rate);
            system.Shape = new(ParticleShapeKind.Cone, width, 8, Vector3.UnitY);
        }
    });

    /// <summary>Sparks and heat that rise from a body, until they are stopped.</summary>
    public static void addSearing(this SceneObject parent) => parent.addParticles("Searing", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime) = (16, between(0.35f, 0.7f));
        (system.StartSpeed, system.StartSize) = (between(0.3f, 0.8f), between(0.06f, 0.16f));
        // No duration is set, and each spark fades to nothing within 0.7 s, so what is left after
        // a stop is soon gone.
        system.ColourOverLife = new Gradient((0, new(1, 0.8f, 0.4f)), (0.5f, new(1, 0.4f, 0.1f, 0.8f)), (1, new(0.7f, 0.1f, 0, 0)));
        (system.Turbulence, system.TurbulenceSize) = (1.5f, 0.4f);
        system.Shape = new(ParticleShapeKind.Cone, 0.22f, 12, Vector3.UnitY);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
    });

    /// <summary>
    /// Green puffs that rise slowly from nearly a single point, at most about half a unit (0.4
    /// times 1.2 s) before turbulence. No end is set and nothing is returned, so a caller has to
    /// stop it by way of the parent.
    /// </summary>
    public static void addToxicVapour(this SceneObject parent) => parent.addParticles("Vapour", (system, renderer) =>
    {
        (system.Rate, system.StartLifetime) = (9, between(0.6f, 1.2f));
        (system.StartSpeed, system.StartSize) = (between(0.15f, 0.4f), between(0.1f, 0.22f));
        system.ColourOverLife = new Gradient((0, Colour.Clear), (0.2f, new(0.6f, 1, 0.25f)), (1, new(0.2f, 0.6f, 0.05f, 0)));
        (system.Turbulence, system.TurbulenceSize) = (0.6f, 0.4f);
        system.Shape = new(ParticleShapeKind.Cone, 0.02f, 12, Vector3.UnitY);
        (renderer.Sprites, renderer.Glow) = ([Art.Effects.Glow], 1);
    });

    /// <summary>Fuel that falls on one place: it splashes and becomes a puddle.</summary>
    public static void addFuelSplash(this SceneObject parent)
    {
        // Blots are emitted for 4 s and live 5 s, so none goes before the last one has come: the
        // puddle grows to about 104 blots and is dry after 9 s.
        parent.addParticles("Puddle", (system, renderer) =>
        {
            (system.Loops, system.Duration, system.Rate) = (false, 4, 26);
            (system.StartLifetime, system.StartSpeed) = (5, between(0, 1.3f));
            // Fuel runs out fast and then creeps: after 1.75 s a blot has a fifth of its speed
            // left, and it comes to rest as it dries.
            system.SpeedOverLife = Curve.smooth((0, 1), (0.35f, 0.2f), (1, 0));
            (system.StartSize, system.SizeOverLife) = (between(0.5f, 1.1f), Curve.smooth((0, 0.3f), (0.3f, 1), (1, 1.1f)));
            system.StartColour = ParticleColour.between(new Colour(0.07f, 0.04f, 0.02f, 0.85f), new Colour(0.2f, 0.115f, 0.04f, 0.7f));
            // Blots take 0.5 s to appear and fade over their last 0.75 s, so the puddle neither
            // pops up nor vanishes at once.
            system.ColourOverLife = new Gradient((0, Colour.Clear), (0.1f, Colour.White), (0.85f, Colour.White), (1, Colour.Clear));
            system.Shape = new(ParticleShapeKind.Circle, 0.35f, direction: Vector3.UnitY);
            (renderer.Sprites, renderer.Alignment) = ([Art.Effects.Glow], ParticleAlignment.Flat);
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
        });
        // Stops with the puddle's emission after 4 s. Drops live half a second at most, so the
        // splashing ends long before the puddle dries.
        parent.addParticles("Drops", (system, renderer) =>
        {
            (system.Loops, system.Duration, system.Rate, system.Gravity) = (false, 4, 55, 0.8f);
            (system.StartLifetime, system.StartSpeed) = (between(0.25f, 0.5f), between(0.8f, 2.4f));
            (system.StartSize, system.SizeOverLife) = (between(0.05f, 0.12f), shrinking);
            system.StartColour = ParticleColour.between(new Colour(0.35f, 0.22f, 0.1f), new Colour(0.75f, 0.52f, 0.25f));
            // The wide cone with strong gravity throws drops out low to the sides, as a splash
            // does, instead of up like a fountain.
            system.Shape = new(ParticleShapeKind.Cone, 0.1f, 55, Vector3.UnitY);
            (renderer.Sprites, renderer.Alignment, renderer.LengthBySpeed) = ([Art.Effects.Drop], ParticleAlignment.Velocity, 0.04f);
        });
    }
}
