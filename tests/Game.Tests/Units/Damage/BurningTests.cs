/*
 * Checks how burn damage builds up, lingers and shows on a unit. The tests play the part of the
 * fire volumes: they report entries and exits to a target's burn controllers by hand, let frames
 * pass, and compare the lost health or the state of the flame effect. The constructor supplies a
 * sturdy target and two fires of one weapon, and burn turns seconds into frames and returns the
 * loss. Flame effects are looked up in the scene, so frames must run between an entry and the
 * search.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class BurningTests : UnitTest
{
    private readonly TestWeapon weapon;
    /// <summary>
    /// Both fires share one weapon, which lets the tests set them against a fire that has none.
    /// </summary>
    private readonly Fire first;
    private readonly Fire second;
    private readonly TestTarget target;

    public BurningTests()
    {
        weapon = new SceneObject("Weapon").add<TestWeapon>();
        weapon.onWeaponParented(createUnit("Thrower"), isPrimaryWeapon: true);
        first = new(weapon);
        second = new(weapon);
        // A health of 1000 outlasts the measured burns: the losses in one test add up to about 70,
        // while 10 health would be gone after a second at 10 per second.
        target = createUnit("Target", unit => unit.getComponent<TestTarget>()!.baseHealth = 1000).Target;
        runFrames();
    }

    private static Template Flames { get; } =
        Template.define("Tests/Flames", flames => flames.add<FlameBurningParticleSystemController>());

    private static Template TurningFlames { get; } = Template.define("Tests/Turning flames", flames =>
    {
        flames.add<FlameBurningParticleSystemController>();
        flames.add<MaintainOffsetsRelativeToParentUnit>();
    });

    [Fact]
    public void aTargetBurnsOnAfterLeavingTheFire()
    {
        target.FlameBurnController.onEnterBurnVolume(first, 10);
        Assert.Equal(1, target.Attackers.Count);
        Assert.Equal(40, burn(4), 0.5f);
        target.FlameBurnController.onExitBurnVolume(first, 2, 0.5f);
        // The fire stops counting as an attacker at its exit, although the burn it lit still costs
        // 20 in the next two seconds and 10 in the two after that.
        Assert.Equal(0, target.Attackers.Count);
        Assert.Equal(20, burn(2), 0.5f);
        Assert.Equal(10, burn(2), 0.5f);
        Assert.Equal(0, burn(1));
    }

    [Fact]
    public void overlappingFiresOfOneWeaponAddUpAndEndOneByOne()
    {
        target.FlameBurnController.onEnterBurnVolume(first, 10);
        target.FlameBurnController.onEnterBurnVolume(second, 20);
        Assert.Equal(30, burn(1), 0.5f);
        target.FlameBurnController.onExitBurnVolume(first, 1, 0);
        // The fire that left takes its 10 out of the 30 at once, so the other one's 20 remains for
        // the whole second.
        Assert.Equal(20, burn(1), 0.5f);
        target.FlameBurnController.onExitBurnVolume(second, 1, 0);
        // After the last exit the burn lingers for a while: this second costs 10, half of the 20
        // before.
        Assert.Equal(10, burn(1), 0.5f);

        // Back in the fire it burns as at first, not as in both.
        target.FlameBurnController.onEnterBurnVolume(first, 10);
        Assert.Equal(10, burn(1), 0.5f);
        target.FlameBurnController.onExitBurnVolume(first, 0, 1);
        Assert.Equal(0, burn(1));
    }

    [Fact]
    public void theFlamesAreAsBigAsTheBurn()
    {
        var controller = target.SceneObject.add<UnitFlameBurnController>();
        controller.unitBurnEffectTemplate = Flames;
        target.FlameBurnController.onEnterBurnVolume(first, 10);
        // This fire has no weapon in common with the first, yet it counts towards the size of the
        // flames, which reach 0.6 for the two together.
        target.FlameBurnController.onEnterBurnVolume(new Fire(null), 10);
        runFrames();
        var flames = Scenes.findFirst<FlameBurningParticleSystemController>(includeInactive: false)!;
        Assert.Equal(0.6f, flames.BurnIntensity, 0.001f);
        target.FlameBurnController.onExitBurnVolume(first, 1, 0);
        burn(0.5f);
        Assert.Equal(0.3f * 0.75f, flames.BurnIntensity, 0.01f);
        target.forceStopAllBurnEffects();
        // The flames get 2.1 seconds to run out before they must be back in the cache.
        burn(2.1f);
        Assert.True(flames.IsInCache);
    }

    [Fact]
    public void theFlamesTurnWithTheUnit()
    {
        var look = new RotationSpriteAnimations(Presentation.TestSheets.create("burning", 4, 1, loops: true));
        var burning = createUnit("Burning", hasLook: false, configure: unit =>
        {
            unit.add<EnemySpriteAnimationManager>(manager => manager.MovingAnimations = manager.IdleAnimations = look);
            unit.add<UnitFlameBurnController>(controller =>
            {
                controller.unitBurnEffectTemplate = TurningFlames;
                (controller.localBurnEffectOffset, controller.worldBurnEffectOffset) = (new(0, 0, 1), new(0, 0, -5));
            });
        });
        runFrames();
        burning.Target.FlameBurnController.onEnterBurnVolume(first, 10);
        runFrames();
        var flames = Scenes.findFirst<MaintainOffsetsRelativeToParentUnit>(includeInactive: false)!;
        // The local and the world offset add up: 1 - 5 = -4 along Z.
        Assert.Equal(new(0, 0, -4), flames.Position);
        burning.CurrentAngleAroundYAxis = 80;
        // Only the local offset turns. The angle of 80 acts as a full quarter turn, which takes
        // (0, 0, 1) to (1, 0, 0); an exact 80 degrees would miss this point by about 0.17.
        Assert.Equal(0, Vector3.Distance(new(1, 0, -5), flames.Position), 0.001f);
    }

    [Fact]
    public void whatHidesAUnitHidesItsFlamesAndItsBody()
    {
        target.SceneObject.add<UnitFlameBurnController>(controller => controller.unitBurnEffectTemplate = Flames);
        target.FlameBurnController.onEnterBurnVolume(first, 1);
        var pipeline = new SceneObject("Pipeline") { Layer = GlobalLayers.renderEffectVolume };
        pipeline.add<SphereCollider>(sphere => sphere.IsTrigger = true);
        pipeline.add<StencilMaskGroupChangeTriggerVolume>(volume => volume.stencilValue = 9);
        runFrames(5);
        var flames = Scenes.findFirst<FlameBurningParticleSystemController>(includeInactive: false)!;
        var body = target.SceneObject.getComponent<MaterialGroupStencilValueController>()!;
        Assert.Equal((9, 9), (flames.getCurrentStencilOverride(), body.CurrentStencilValueOverride));

        // Five units away is outside the sphere, so both overrides must go back to null.
        target.Position = new(5, 0, 0);
        runFrames(5);
        Assert.Equal((null, null), (flames.getCurrentStencilOverride(), body.CurrentStencilValueOverride));

        // It falls where it stands.
        target.Position = default;
        runFrames(5);
        target.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(5);
        Assert.Equal(9, body.CurrentStencilValueOverride);
    }

    [Fact]
    public void aDeathByFireEndsTheBurn()
    {
        var template = Template.define($"Tests/{Guid.NewGuid()}", build);
        var victim = Pool.loadInstance(template, Vector3.Zero).getComponent<TestTarget>()!;
        runFrames();
        // Two burns of 100 per second use up 10 health in about 0.05 seconds.
        victim.RadiationBurnController.onEnterBurnVolume(first, 100);
        victim.FlameBurnController.onEnterBurnVolume(second, 100);
        runFrames(8);
        Assert.False(victim.CanBeAttacked);
        ((TestAnimationManager)victim.UnitAnimationManager!).finishDying();
        runFrames(2);
        Assert.True(victim.IsInCache);

        // The volumes report their exits only now; the next life doesn't suffer from either.
        victim.FlameBurnController.onExitBurnVolume(second, 1, 1);
        Pool.loadInstance(template, Vector3.Zero);
        runFrames(10);
        Assert.Equal((10, 0), (victim.Health, victim.Attackers.Count));
    }

    [Fact]
    public void flamesForgetAUnitThatLeavesBeforeTheirLastParticles()
    {
        var template = Template.define($"Tests/{Guid.NewGuid()}", unit =>
        {
            build(unit);
            unit.getComponent<TestTarget>()!.baseHealth = 1000;
            unit.add<UnitFlameBurnController>(controller => controller.unitBurnEffectTemplate = Flames);
        });
        var lost = Pool.loadInstance(template, Vector3.Zero).getComponent<TestTarget>()!;
        lost.FlameBurnController.onEnterBurnVolume(first, 10);
        runFrames();
        var flames = Scenes.findFirst<FlameBurningParticleSystemController>(includeInactive: false)!;
        lost.FlameBurnController.onExitBurnVolume(first, 0, 0);
        runFrames();
        // The last particles are still in the air when the unit goes.
        Pool.release(lost.SceneObject);
        // burn serves as a clock here: it measures the target of the constructor, not the lost
        // unit, and its result is dropped.
        burn(2.2f);
        Assert.True(flames.IsInCache);

        // The unit burns again, in other flames: those that it had before are out of its hands.
        Assert.Same(lost, Pool.loadInstance(template, Vector3.Zero).getComponent<TestTarget>());
        // Taking the old flames from the pool first forces the unit to light another instance, so
        // the two can be told apart below.
        var taken = Pool.loadInstance(Flames, Vector3.Zero);
        Assert.Same(flames.SceneObject, taken);
        lost.FlameBurnController.onEnterBurnVolume(first, 10);
        runFrames();
        // Putting out the old flames must not reach the unit. The same 2.2 seconds sent them to
        // the cache before, and the new ones must outlast that.
        flames.setBurnIntensity(0, 0);
        var burning = lost.SceneObject.getComponentInChildren<FlameBurningParticleSystemController>(includeInactive: false)!;
        burn(2.2f);
        Assert.False(burning.IsInCache);
    }

    /// <summary>
    /// Measures the health that the target of the constructor loses over a time. The division is
    /// rounded because it may land just below a whole number, and the cast alone would then drop a
    /// frame.
    /// </summary>
    private float burn(float seconds)
    {
        var before = target.Health;
        runFrames((int)MathF.Round(seconds / FrameTime));
        return before - target.Health;
    }

    /// <summary>
    /// Identifies a fire by its weapon alone, which may be null. The callbacks do nothing, since
    /// the tests call the burn controllers themselves.
    /// </summary>
    private sealed class Fire(Weapon? weapon) : IDamageVolumeInflictor
    {
        public Weapon? ParentWeapon => weapon;

        public void onDamageVolumeEnter(Collider other) { }

        public void onDamageVolumeExit(Collider other) { }

        public void stopTriggering() { }
    }
}
