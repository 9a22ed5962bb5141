using System.Numerics;

namespace Redoubt.Content;

/// <summary>The command centre mends itself and never quite falls, so that the trial goes on.</summary>
internal sealed class TrialCommandCentre : TrialBuilding
{
    private const float SmokeBelow = 0.7f;

    private ParticleSystemController? smoke;

    public float RegenerationPerSecond { get; set; } = 14;

    /// <summary>To the building's right, up and front: where it burns when it has taken much damage.</summary>
    public Vector3 PlaceOfFire { get; set; }

    protected override void onFrame()
    {
        showDamage((AttackableTarget?.HealthFraction ?? 1) < SmokeBelow);
        if (AttackableTarget is { HealthFraction: < 1 } target && TimeManager.DeltaTime > 0)
            target.regenerateHealth(RegenerationPerSecond * TimeManager.DeltaTime);
    }

    private void showDamage(bool isOn)
    {
        if (isOn == smoke is not null) return;
        if (isOn)
        {
            var place = Position + BattleGround.offset(PlaceOfFire, 0) - Vector3.UnitZ;
            smoke = ResourceManager.loadInstance(BattleEffects.DamageSmoke, place).getComponent<ParticleSystemController>();
            smoke!.play();
            return;
        }

        smoke!.stop();
        ResourceManager.release(smoke.SceneObject, 3);
        smoke = null;
    }
}
