using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How an enemy attacks: again and again, with its claws or with what it spits.</summary>
internal sealed class TrialBite : Weapon<BitingState>
{
    /// <summary>One attack, and how far into it the blow falls. Both fit the animation.</summary>
    public float SecondsPerBite { get; set; } = 0.6f;

    public float BlowAt { get; set; } = 0.35f;

    /// <summary>Thrown at the target instead of a blow.</summary>
    public Template? Spit { get; set; }

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Mouth { get; set; }

    public override bool IsRanged => Spit is not null;

    public override float? RateOfFire => 1 / SecondsPerBite;

    protected override int NumberOfAttackingStatesToPreCache => 1;

    public void strike(AttackableTarget target)
    {
        playFireAudioClip(loopClip: false, 0);
        if (Spit is null)
        {
            if (FiringUnit!.IsVisible) TrialEffects.showHit(ResourceManager, BattleEffects.BulletHitsMetal, placeOfBlow());
            target.applyDamage(getDamageToApply(target), this, applyCreditsIfKilled: false, doShowHealthBar: true);
            return;
        }

        var mouth = FiringUnit!.Position + BattleGround.offset(Mouth, FiringUnit.SnappedAngleAroundYAxis);
        var ball = ResourceManager.loadInstance(Spit, mouth).getComponent<TrialShell>()!;
        ball.ParentWeapon = this;
        ball.fire(mouth, SceneManager.getClosestPointOnGround(target.AttackPosition), 35);
    }

    private Vector3 placeOfBlow() =>
        FiringUnit!.Position
            + BattleGround.offset(Mouth + new Vector3(0, 0, 0.2f), FiringUnit.SnappedAngleAroundYAxis) - Vector3.UnitZ * 0.5f;
}
