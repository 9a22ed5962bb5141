using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sends out a wave in all directions. It serves the special attack only, so it has no targets.</summary>
public sealed class ShockWaveLauncher : TimeDrivenWeapon
{
    /// <summary>Carries an <see cref="EmpShockWave"/>.</summary>
    public Template ShockWaveTemplate { get; set; } = null!;

    public void fire()
    {
        var wave = ResourceManager.Instance.loadInstance(ShockWaveTemplate, Position, SceneManager.Instance.BaseRotation).getRequiredComponent<EmpShockWave>();
        wave.Weapon = this;
        wave.detonate();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<BallisticProjectileAttackingState>();
}
