/*
 * Fires an electric shell over an enemy at the origin and checks that it hurts, slows and
 * interrupts. fireShell makes an instance of the shell template at a height of 1, hands it a
 * weapon that supplies the damage, and sends it off along x; the tests then run frames and look at
 * the enemy. The template bolt has to stay above shell, which refers to it, because static fields
 * are initialised in the order of the text.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.EnemyUnits;

public sealed class ElectricShellTests : EnemyTest
{
    private static readonly Template bolt = Template.define("Tests/Shell bolt", holder =>
    {
        holder.add<LightningRenderer>();
        holder.add<LightningFiringEffect>();
    });

    private static readonly Template shell = Template.define("Tests/Electric shell", shot =>
    {
        shot.addChild("Blast", blast =>
        {
            blast.Active = false;
            blast.Layer = GlobalLayers.damageVolume;
            blast.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 2));
            blast.add<DamageVolumeInflictorRedirector>();
        });
        shot.add<EmpProjectileExplosive>(electric =>
        {
            electric.lightningFiringEffectTemplate = bolt;
            electric.speedReduction = new(new(0.4f, 2));
            electric.attackPause = new(new(2));
        });
    });

    /// <summary>
    /// The normal speed is 2, and the factor 0.4 of the shell makes it 0.8. Who can't be frozen
    /// keeps 2 but is hurt within the same range.
    /// </summary>
    [Theory]
    [InlineData(true, 0.8f)]
    [InlineData(false, 2)]
    public void itHurtsAndSlowsWhoeverItPasses(bool canBeFrozen, float speed)
    {
        var enemy = create<EnemyUnit>(default, configure: unit => unit.CanBeFrozen = canBeFrozen);
        fireShell();
        runFrames(4);
        Assert.Equal(speed, enemy.Speed, 0.01f);
        runFrames(150);
        Assert.InRange(enemy.AttackableTarget!.Health, 6, 9);
        runFrames(150);
        Assert.Equal(2, enemy.Speed, 0.01f);
    }

    [Fact]
    public void whoAttacksIsInterrupted()
    {
        var building = createBuilding(new(1, 0, 0), SecondaryLayer.PlayerTowerUnit);
        var enemy = create<EnemyUnit>(default);
        enemy.CurrentPrimaryWeapon!.getAttackingState(enemy.UnitPrimaryStateManager!).withTargetToAttack(building.Target).executeImmediately();
        var attack = (EnemyMeleeAttackingState)stateOf(enemy);
        fireShell();
        runFrames(4);
        Assert.True(attack.IsPaused);
        Assert.Equal(2, enemy.Speed);
        // The four frames already run come on top of the two seconds, so the pause is surely over.
        // The same state object shows that the attack was resumed and not begun anew.
        runFrames((int)(2 / FrameTime));
        Assert.False(attack.IsPaused);
        Assert.Same(attack, stateOf(enemy));
    }

    private static void fireShell()
    {
        // Equal entries make the damage independent of the armour class.
        var weapon = new SceneObject("Weapon").add<TowerGun>(gun => gun.damageByArmourClass = [5, 5, 5, 5, 5]);
        var electric = ResourceManager.Instance.loadInstance(shell, Vector3.UnitY)
            .getComponent<EmpProjectileExplosive>()!;
        electric.ParentWeapon = weapon;
        electric.fire(Vector3.UnitY, new(20, 0, 0), 45);
    }
}
