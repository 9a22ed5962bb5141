/*
 * Shows particle effects and two motion samples in a labelled grid of five by three cells. The
 * build without arguments makes a camera and a parent of its own and passes the parent to the
 * other build, which can also be called with a parent from elsewhere. There, each call of the
 * local function cell takes the next place in the grid, so the order of calls is the layout.
 * Effects that end are wrapped in repeat, while the others are added directly.
 */
using System.Numerics;
using Redoubt.Engine;
using static Redoubt.Engine.ParticleValue;

namespace Redoubt.Content;

/// <summary>Every kind of particle effect on a piece of tilted ground, in a grid around the parent's position.</summary>
internal static class ParticleSection
{
    /// <summary>
    /// The grid's whole extent in world units, divided among the columns and rows. A camera must
    /// show Height from top to bottom, hence the orthographic size of half of it below.
    /// </summary>
    public const float Width = 16;
    public const float Height = 9;

    private const int Columns = 5;
    private const int Rows = 3;

    private static readonly TextStyle labels = Lettering.Name with { FontSize = 0.26f };

    public static void build()
    {
        new SceneObject("Camera").add<Camera>(camera =>
            (camera.Background, camera.OrthographicSize) = (Colour.parse("#4A433F"), Height / 2));
        var section = new SceneObject("Particles");
        // Puts the grid in front of the camera, which is left at the origin.
        section.Transform.Position = new(0, 0, 50);
        build(section);
    }

    public static void build(SceneObject parent)
    {
        // Tilted like the ground, so that particles fall onto it and not straight down the screen.
        // It is a static setting and so reaches particle systems outside this grid as well.
        ParticleSystem.WorldGravity = Vector3.Transform(new(0, -9.81f, 0), BattleGround.Rotation);
        var cells = 0;
        // Counts up with each call. The fifteen calls below fill the grid exactly, and a sixteenth
        // would land in a row beneath it.
        SceneObject cell(string name) => addCell(parent, name, cells++);

        cell("Fire").addFire();
        cell("Smoke").addSmoke();
        cell("Explosion").repeat(2.4f, spot => spot.addExplosion());
        cell("Dust and shock wave").repeat(2, spot =>
        {
            spot.addDust(1.2f);
            spot.addShockWave(2.6f, new Colour(0.4f, 0.8f, 1, 0.8f), 0.6f);
        });
        cell("Splash").repeat(1.3f, spot => spot.addSplash(new Colour(0.45f, 0.85f, 0.12f)));

        // Moved to the left and turned to blow along X, so that the flame crosses its cell. It is
        // started by hand after that, as it is not wrapped in repeat.
        var jet = cell("Flame jet").addFlameJet(1.7f);
        jet.Transform.LocalPosition = new(-1, 0.3f, 0);
        jet.Transform.LocalRotation = Rotations.look(Vector3.UnitX, Vector3.UnitY);
        jet.play();
        addTracers(cell("Tracers, collisions"));
        cell("Sparks").repeat(0.8f, spot => spot.addSparks(24, 4));
        addVortex(cell("Force field, trails"));
        addSurface(cell("Sprite surface"));
        addShapes(cell("Shapes"));
        addFlashes(cell("Muzzle flash"));
        MotionShow.addAnimator(cell("Animator"));
        MotionShow.addTweens(cell("Tweens"));
        cell("Embers").addEmbers(1.3f);
    }

    private static SceneObject addCell(SceneObject parent, string name, int index)
    {
        // Counts from the upper left, with 0, 0 in the middle. Index 0 gives column -2 and row 1,
        // hence the place (-6.4, 2.65); index 7 gives 0 and 0, hence (0, -0.35).
        var (column, row) = (index % Columns - (Columns - 1) / 2f, (Rows - 1) / 2f - index / Columns);
        var place = new Vector3(column * Width / Columns, row * Height / Rows - 0.35f, 0);
        // The label is a child of the parent and not of the spot, so it does not take on the tilt
        // of the ground.
        parent.addChild($"{name} label", label =>
        {
            label.Transform.LocalPosition = place - new Vector3(0, 0.95f, 0);
            label.add<TextRenderer>(text =>
            {
                text.Text = name;
                text.Style = labels;
                text.SortingOrder = 10;
            });
        });
        return parent.addChild(name, spot =>
        {
            spot.Transform.LocalPosition = place;
            spot.Transform.LocalRotation = BattleGround.Rotation;
        });
    }

    /// <summary>Plays effects that end again and again.</summary>
    private static void repeat(this SceneObject spot, float seconds, Action<SceneObject> build)
    {
        // Runs once, before the Repeater is added. The Repeater is given the time but not the
        // callback, so it has to work with what is already below the spot.
        build(spot);
        spot.add<Repeater>(repeater => repeater.Seconds = seconds);
    }

    private static void addTracers(SceneObject spot)
    {
        spot.addChild("Target", target =>
        {
            target.Transform.LocalPosition = new(1.1f, 0.3f, 0);
            target.add<SphereCollider>(sphere => sphere.Radius = 0.25f);
            target.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingOrder) = (Art.Effects.Chips[0, 1], -1));
        });
        // Starts at the target's height and is turned along X towards it, so that the shots meet
        // its collider.
        var tracers = spot.addTracers(4);
        tracers.Transform.LocalPosition = new(-1.1f, 0.3f, 0);
        tracers.Transform.LocalRotation = Rotations.look(Vector3.UnitX, Vector3.UnitY);
        tracers.add<HitSparks>();
    }

    private static void addVortex(SceneObject spot)
    {
        spot.addChild("Field", field => field.add<ParticleForceField>(force =>
        {
            // The motes start on a ring of radius 0.75, which lies between the two ranges and so
            // within the field's reach.
            force.StartRange = 0.4f;
            force.EndRange = 3;
            force.Attraction = 9;
            force.Swirl = 6;
            force.Drag = 1.2f;
        }));
        spot.addParticles("Motes", (system, renderer) =>
        {
            system.Rate = 22;
            system.StartLifetime = 1.8f;
            // Without a speed of their own, the motes owe their motion to the field, so they must
            // also be told to heed it below.
            system.StartSpeed = 0;
            system.StartSize = between(0.05f, 0.1f);
            system.StartColour = ParticleColour.between(new Colour(0.2f, 0.6f, 1), new Colour(0.6f, 0.95f, 1));
            // Grows over the first fifth of the life and shrinks over the last, about 0.36 of 1.8
            // seconds each, so that motes neither pop up nor vanish at full size.
            system.SizeOverLife = Curve.smooth((0, 0), (0.2f, 1), (0.8f, 1), (1, 0));
            system.Shape = new(ParticleShapeKind.Circle, 0.75f, direction: Vector3.UnitY) { Thickness = 0.2f };
            (system.HeedsForceFields, system.Trails) = (true, new() { Length = 0.35f, Pieces = 12, Width = 0.7f });
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        });
    }

    private static void addSurface(SceneObject spot)
    {
        var body = spot.addChild("Body", child =>
        {
            // Cancels the tilt that the spot has from addCell, so the picture faces the camera
            // squarely.
            child.Transform.LocalRotation = Quaternion.Inverse(BattleGround.Rotation);
            child.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingOrder) = (Art.Ripper.Walk[5, 0], -1));
        }).getComponent<SpriteRenderer>();
        spot.addParticles("Energy", (system, renderer) =>
        {
            system.Rate = 45;
            system.StartLifetime = between(0.3f, 0.8f);
            system.StartSpeed = between(0.1f, 0.5f);
            (system.StartSize, system.StartColour) = (between(0.08f, 0.16f), new Colour(0.35f, 1, 0.5f));
            system.SizeOverLife = Curve.smooth((0, 0), (0.3f, 1), (1, 0));
            // Particles come from the body's picture, so the body has to be made first. Its order
            // of -1 keeps it behind them.
            system.Shape = new(ParticleShapeKind.Sprite, direction: Vector3.UnitY) { SpriteRenderer = body };
            (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
        });
    }

    private static void addShapes(SceneObject spot)
    {
        ParticleShapeKind[] kinds =
            [ParticleShapeKind.Sphere, ParticleShapeKind.Cone, ParticleShapeKind.Circle, ParticleShapeKind.Edge,
                ParticleShapeKind.Box];
        for (var i = 0; i < kinds.Length; i++)
        {
            var kind = kinds[i];
            var system = spot.addParticles(kind.ToString(), (system, renderer) =>
            {
                system.Rate = 60;
                system.StartLifetime = 0.6f;
                system.StartSpeed = 0.4f;
                system.StartSize = 0.05f;
                system.ColourOverLife = new Gradient(Palette.Amber, Palette.Amber.withAlpha(0));
                system.Shape = new(kind, 0.15f, 25, Vector3.UnitY) { Thickness = 0.1f };
                // The box gets its extent from Scale, which the other kinds leave untouched.
                if (kind == ParticleShapeKind.Box) system.Shape.Scale = new(0.3f);
                (renderer.Sprites, renderer.Glow) = ([Art.Effects.Spark], 1);
            });
            // The 2 is the middle index of five kinds, so they spread from -1.1 to 1.1. Another
            // kind would need a new middle.
            system.Transform.LocalPosition = new((i - 2) * 0.55f, 0.2f, 0);
        }
    }

    private static void addFlashes(SceneObject spot)
    {
        for (var i = 0; i < 3; i++)
        {
            var place = spot.addChild("Barrel", _ => { });
            place.Transform.LocalPosition = new(i * 0.8f - 0.9f, 0.3f, 0);
            // The barrels point to one side, straight ahead and to the other side: the last number
            // is -0.8, 0 and 0.8.
            place.Transform.LocalRotation = Rotations.look(new(1, 0, i * 0.8f - 0.8f), Vector3.UnitY);
            // The pauses of 0.14, 0.19 and 0.24 differ, so the barrels do not flash in step.
            place.repeat(0.14f + i * 0.05f, barrel => barrel.addMuzzleFlash());
        }
    }
}
