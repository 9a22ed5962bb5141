/*
 * Sends particles from a stream into targets, walls and the ground, and checks the damage or the
 * marks they cause. createStream builds a particle system with a collision dispatcher and the
 * listener under test, and shoot emits three particles and runs frames until they have landed.
 * Each particle ends at its first collision, so three particles make three hits. Marks stay in the
 * scene, which means that count gives a running total over several shots.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class WeaponParticleTests : UnitTest
{
    private static readonly Template flesh = defineMark("Flesh");
    private static readonly Template dust = defineMark("Dust");

    [Fact]
    public void eachParticleThatMeetsATargetIsAHit()
    {
        var target = createUnit("Target", unit => unit.Transform.Position = new(0, 0, 2)).Target;
        var gun = new SceneObject("Gun");
        // The target's class takes the 2, so three particles leave 10 - 3 * 2 = 4; another entry
        // would kill it with two hits.
        gun.add<TestWeapon>(weapon => weapon.damageByArmourClass = [9, 2, 9, 9, 9]);
        shoot(createStream(gun, stream => stream.add<WeaponParticleDamageInflictor>()));
        Assert.Equal(4, target.Health);
    }

    [Fact]
    public void whatIsHitDecidesWhatIsSeenOfIt()
    {
        Scenes.findFirst<SceneManager>(includeInactive: true)!.DefaultParticleImpactEffect = new(dust);
        var wall = new SceneObject("Wall");
        wall.Transform.Position = new(0, 0, 2);
        wall.add<SphereCollider>();
        var stream = createStream(new("Gun"), stream => stream.add<ParticleCollisionEffectDispatcher>());
        shoot(stream);
        Assert.Equal((0, 3), (count(flesh), count(dust)));
        // The tag keeps the default effect away: the total stays at the 3 marks of the first shot.
        wall.Tag = GlobalTags.PARTICLE_ABSORBER;
        shoot(stream);
        Assert.Equal((0, 3), (count(flesh), count(dust)));
        // A spawner on the wall answers for itself, even though the tag is still set, so flesh
        // appears and no more dust.
        wall.add<Body>();
        shoot(stream);
        Assert.Equal((3, 3), (count(flesh), count(dust)));
    }

    [Fact]
    public void dropsLeaveMarksThatFaceTheirWay()
    {
        var ground = new SceneObject("Ground");
        var stream = createStream(new("Wound"), stream => stream.add<ParticleGroundImpactSpawnController>(controller =>
            controller.templateToSpawnAtCollision = dust));
        stream.Transform.Position = new(0, 1, 0);
        // Looks 45 degrees downwards from a height of 1, so the drops meet the ground at (1, 0,
        // 0). The marks keep the level part of this direction, which is X.
        stream.Transform.Rotation = Rotations.look(new(1, -1, 0), Vector3.UnitY);
        var collision = stream.getComponent<ParticleSystem>()!.Collision;
        collision.Kind = ParticleCollisionKind.Planes;
        collision.setPlane(0, ground.Transform);
        shoot(stream);
        var marks = new List<ParticleEffect>();
        Scenes.findAll(marks, includeInactive: false);
        Assert.Equal(3, marks.Count);
        Assert.All(marks, mark =>
        {
            Assert.Equal(0, Vector3.Distance(new(1, 0, 0), mark.Position), 0.01f);
            Assert.Equal(0, Vector3.Distance(Vector3.UnitX, mark.Transform.Forward), 0.01f);
        });
    }

    private static Template defineMark(string name) => Template.define("Tests/" + name, mark =>
    {
        // The long duration keeps the marks active, since count and the search for marks skip
        // inactive objects.
        mark.add<ParticleSystem>(system => system.Duration = 100);
        mark.add<ParticleSystemController>();
        mark.add<ParticleEffect>();
    });

    private static int count(Template template)
    {
        var marks = new List<ParticleEffect>();
        Scenes.findAll(marks, includeInactive: false);
        // Matches an instance to its template by name, which must be the end of the path, as
        // "Dust" is of "Tests/Dust".
        return marks.Count(mark => template.Path.EndsWith(mark.Name, StringComparison.Ordinal));
    }

    private static void shoot(SceneObject stream)
    {
        // Lets the objects start before particles are emitted by hand; the stream does not play by
        // itself.
        runFrames();
        stream.getComponent<ParticleSystem>()!.emit(3);
        runFrames(60);
    }

    private static SceneObject createStream(SceneObject gun, Action<SceneObject> addListener) => gun.addChild("Stream", stream =>
        {
            stream.add<ParticleSystem>(system =>
            {
                system.PlaysWhenActivated = false;
                // Without a shape the particles start at one point and in one direction, so their
                // hits coincide.
                system.Shape.IsEnabled = false;
                system.StartSpeed = 4;
                // Losing the whole lifetime on impact limits a particle to one hit, and the
                // messages are what the listeners are told by.
                system.Collision = new()
                {
                    IsEnabled = true,
                    Kind = ParticleCollisionKind.World,
                    LifetimeLoss = 1,
                    SendsMessages = true,
                };
            });
            stream.add<ParticleSystemCollisionDispatcher>();
            addListener(stream);
        });

    /// <summary>
    /// Marks an object as one that brings its own impact effect, here flesh at the point of
    /// collision.
    /// </summary>
    private sealed class Body : CompRefEnhancedBehaviour, IParticleCollisionEffectSpawner
    {
        public void spawnParticleImpactEffect(Vector3 worldSpaceCollisionPosition, Vector3 collisionNormal) =>
            ResourceManager.Instance.loadInstance(flesh, worldSpaceCollisionPosition);
    }
}
