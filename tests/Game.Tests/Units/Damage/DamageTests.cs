/*
 * Checks what a hit does to a target: the amount after armour, the bounds of health, damage spread
 * over time, and the bookkeeping of attackers, particle blockers and aiming points. The
 * constructor creates one unit, runs frames so that it has started, and keeps its target and a
 * weapon for the tests. Many tests act on the target directly and read its health; where order or
 * number of callbacks matters, they collect Events and compare the joined text from takeEvents.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class DamageTests : UnitTest
{
    private readonly TestUnit unit;
    private readonly TestTarget target;
    private readonly TestWeapon weapon;

    public DamageTests()
    {
        unit = createUnit();
        target = unit.Target;
        runFrames();
        // The amounts differ from class to class, so the result tells which entry was used: None
        // takes 10, Tough 6 and Demon 2.
        weapon = new SceneObject("Weapon").add<TestWeapon>(w => w.damageByArmourClass = [10, 8, 6, 4, 2]);
    }

    [Theory]
    [InlineData(ArmourClass.None, 10)]
    [InlineData(ArmourClass.Tough, 6)]
    [InlineData(ArmourClass.Demon, 2)]
    public void armourDecidesTheDamage(ArmourClass armour, float damage)
    {
        target.ArmourClass = armour;
        // applyDamage returns whether the hit killed, and of the three cases just the 10 uses up
        // the full health.
        Assert.Equal(damage == 10, target.applyDamage(weapon.getDamageToApply(target), weapon, true, true));
        Assert.Equal(10 - damage, target.Health);
    }

    [Fact]
    public void healthStaysWithinItsBounds()
    {
        target.OnHealthFractionChangedCallback.add((old, now) => Events.Add($"{old}>{now}"));
        hit(5);
        target.regenerateHealth(2.5f);
        target.regenerateHealth(-1);
        // A negative regeneration changes nothing, while a negative hit heals up to full health.
        // The callback thus hears of 5, 7.5 and 10 out of 10 as fractions, and nothing of the
        // shielded hit.
        hit(-100);
        target.IsShielded = true;
        Assert.False(hit(5));
        target.IsShielded = false;
        Assert.Equal("1>0.5 0.5>0.75 0.75>1", takeEvents());

        // This leaves 0.011 and the unit lives. Another 0.002 leaves 0.009, which already counts
        // as dead, and neither healing nor a further hit has an effect after that.
        Assert.False(hit(9.989f));
        Assert.True(hit(0.002f));
        target.regenerateHealth(5);
        Assert.Equal(0, target.Health);
        Assert.False(hit(1));
    }

    [Fact]
    public void aHitBeforeTheFirstFrameCounts()
    {
        // Built inactive, so that health can be read before activation. The first frame must not
        // fill it up again after the hit: 10 - 4 = 6.
        var built = new SceneObject("New", active: false);
        build(built);
        var fresh = built.getComponent<TestTarget>()!;
        Assert.Equal((10, 10), (fresh.Health, fresh.FullHealthValue));
        built.Active = true;
        fresh.applyDamage(4, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames();
        Assert.Equal(6, fresh.Health);
    }

    [Fact]
    public void damageOverTimeIsSpreadEvenly()
    {
        // Spreads 8 over four frames, 2 in each. Nothing is lost before the first frame, and the
        // ten later frames take just the remaining 6.
        target.applyDamage(8, null, 4 * FrameTime, doShowHealthBar: false);
        Assert.Equal(10, target.Health);
        runFrames();
        Assert.Equal(8, target.Health, 0.001f);
        runFrames(10);
        Assert.Equal(2, target.Health, 0.001f);

        // With a duration of zero the whole amount falls due in the next frame.
        target.applyDamage(1, null, 0, doShowHealthBar: false);
        runFrames();
        Assert.Equal(1, target.Health, 0.001f);
    }

    [Fact]
    public void attackersAreCounted()
    {
        target.Attackers.Limit = 2;
        target.Attackers.registerOnAttackStartCallback(attacker => Events.Add(attacker.Name));
        // An end without a start must not push the count below zero: from -1, the two starts below
        // would make 1, and the limit of 2 would still accept more.
        target.Attackers.onAttackEnd(0);
        target.Attackers.onAttackStart(unit, false);
        Assert.True(target.Attackers.IsAcceptingMore);
        target.Attackers.onAttackStart(unit, false);
        Assert.False(target.Attackers.IsAcceptingMore);
        target.Attackers.onAttackEnd(0);
        Assert.True(target.Attackers.IsAcceptingMore);
        Assert.Equal("Unit Unit", takeEvents());
    }

    [Fact]
    public void onlyTheFirstAttackerIsHeard()
    {
        var speaker = target.SceneObject.add<EnemyAudioSourceController>();
        target.Attackers.FirstAttackAudio = new()
        {
            audioClipList = new[] { AudioClip.fromSamples("roar", new float[AudioClip.SampleRate / 10]) },
            audioPlayBackChannel = AudioChannel.Enemy,
        };
        target.Attackers.onAttackStart(unit, false);
        Assert.True(speaker.IsAnyClipPlaying);
        // The clip lasts a tenth of a second, so after half a second it is over, and a clip heard
        // after the second start would be a new one.
        runFrames(2, 0.25f);
        target.Attackers.onAttackStart(unit, false);
        Assert.False(speaker.IsAnyClipPlaying);
    }

    [Fact]
    public void wallsSufferAsMuchAsTheAttackerLikes()
    {
        weapon.damageToWallsMultiplier = 25;
        // The target's class takes 8 from this weapon. The factor comes in once the unit is a
        // fortification wall: 8 * 25 = 200.
        Assert.Equal(8, weapon.getDamageToApply(target));
        unit.become(SecondaryLayer.FortificationWall);
        Assert.Equal(200, weapon.getDamageToApply(target));
    }

    [Fact]
    public void anAttackerThatLetsGoTooLateDoesNotTouchAParkedTarget()
    {
        var pooled = Pool.loadInstance(Template.define($"Tests/{Guid.NewGuid()}", build), Vector3.Zero).getComponent<TestTarget>()!;
        // Acts as a tripwire: an attack end that still dealt with the health bar would ask this
        // and leave an event.
        pooled.Attackers.CanHideHealthBar = () =>
        {
            Events.Add("asked");
            return true;
        };
        pooled.Attackers.onAttackStart(unit, false);
        Pool.release(pooled.SceneObject);
        runStep();
        runStep();
        Assert.True(pooled.IsInCache);
        pooled.Attackers.onAttackEnd(0);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void particlesAreBlockedUntilTheLastAttackerStops()
    {
        var blocker = Template.define($"Tests/{Guid.NewGuid()}", root => root.add<SphereCollider>());
        target.weaponParticleCollisionDesc = new() { ParticleColliderTemplate = blocker };
        // Two starts share one collider, which stays until the second stop. It then leaves the
        // unit at once and is inactive a step later.
        target.Body.startBlockingWeaponParticles();
        target.Body.startBlockingWeaponParticles();
        target.Body.stopBlockingWeaponParticles();
        var collider = Assert.Single(unit.SceneObject.Children);
        target.Body.stopBlockingWeaponParticles();
        Assert.Empty(unit.SceneObject.Children);
        runStep();
        Assert.False(collider.Active);
    }

    [Fact]
    public void whatIsOutOfPlayTellsItsAttackersOnce()
    {
        target.registerOnTargetCanNoLongerBeAttackedCallback(_ => Events.Add("lost"));
        target.forceCannotBeAttacked();
        // Registered while the target is out of play, so it is not kept, and "refused" must not
        // turn up even when the target leaves play again. The first callback is spent after one
        // call.
        target.registerOnTargetCanNoLongerBeAttackedCallback(_ => Events.Add("refused"));
        Assert.Equal(GlobalLayers.noCollision, unit.SceneObject.Layer);
        Assert.False(hit(100));

        target.forceCanBeAttacked();
        target.forceCannotBeAttacked();
        Assert.Equal("lost", takeEvents());
    }

    [Fact]
    public void theAimingPointTurnsWithTheUnitUnlessItIsStraightAbove()
    {
        var aside = createAimed(new(0, 1, 2));
        aside.CurrentAngleAroundYAxis = 90;
        // A quarter turn takes the 2 along Z to 2 along X, and the height stays.
        Assert.True((aside.Target.AttackPosition - new Vector3(2, 1, 0)).Length() < 0.001f);

        var above = createAimed(new(0, 3, 0));
        above.CurrentAngleAroundYAxis = 90;
        Assert.Equal(new(0, 3, 0), above.Target.AttackPosition);
        above.Velocity = Vector3.UnitX * 2;
        // Two seconds at speed 2 put the point 4 further along X.
        Assert.Equal(new(4, 3, 0), above.Target.getPredictedAttackablePosition(2));

        static TestUnit createAimed(Vector3 point)
        {
            var aimed = createUnit(configure: built => built.addChild("Aim", aim =>
            {
                aim.Transform.LocalPosition = point;
                built.getComponent<TestTarget>()!.targetTransform = aim.Transform;
            }));
            runFrames();
            return aimed;
        }
    }

    /// <summary>
    /// True means that this very hit killed; shielded, dead or unattackable targets give false.
    /// </summary>
    private bool hit(float damage) => target.applyDamage(damage, applyCreditsIfKilled: false, showHealthBar: false);
}
