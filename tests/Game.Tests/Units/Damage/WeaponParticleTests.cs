using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class WeaponParticleTests : UnitTest
{
    [Fact]
    public void eachParticleThatMeetsATargetIsAHit()
    {
        var target = createUnit("Target", unit => unit.Transform.Position = new(0, 0, 2)).Target;
        var gun = new SceneObject("Gun");
        gun.add<TestWeapon>(weapon => weapon.damageByArmourClass = [9, 2, 9, 9, 9]);
        var stream = gun.addChild("Stream", stream =>
        {
            stream.add<ParticleSystem>(system =>
            {
                system.PlaysWhenActivated = false;
                system.Shape.IsEnabled = false;
                system.StartSpeed = 4;
                system.Collision = new()
                {
                    IsEnabled = true,
                    Kind = ParticleCollisionKind.World,
                    LifetimeLoss = 1,
                    SendsMessages = true,
                };
            });
            stream.add<ParticleSystemCollisionDispatcher>();
            stream.add<WeaponParticleDamageInflictor>();
        });
        runFrames();
        stream.getComponent<ParticleSystem>()!.emit(3);
        runFrames(60);
        Assert.Equal(4, target.Health);
    }
}
