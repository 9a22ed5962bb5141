namespace Redoubt;

/// <summary>Applies damage to its target bit by bit. It is enabled only while there is some.</summary>
internal sealed class DamageOverPeriod : EnhancedBehaviour
{
    private readonly List<Share> shares = [];
    private AttackableTarget target = null!;

    private record struct Share(float Damage, Weapon? Weapon, float Period, int StartFrame, float Elapsed, float Applied);

    public void add(AttackableTarget attackableTarget, float damage, Weapon? weapon, float period)
    {
        target = attackableTarget;
        shares.Add(new(damage, weapon, period, TimeManager.FrameCount, 0, 0));
        Enabled = true;
    }

    public override void onRelease()
    {
        base.onRelease();
        clear();
    }

    protected override void onFrame()
    {
        // A death clears the list, or may even bring the unit back and start new damage.
        for (var i = 0; i < shares.Count; i++)
        {
            if (!target.CanBeAttacked)
            {
                clear();
                return;
            }

            var share = shares[i];
            if (share.StartFrame == TimeManager.FrameCount) continue;
            share.Elapsed += TimeManager.DeltaTime;
            var due = share.Elapsed >= share.Period ? share.Damage : share.Damage * share.Elapsed / share.Period;
            var part = due - share.Applied;
            share.Applied = due;
            shares[i] = share;
            if (part > 0 && target.applyPartOfDamage(part, share.Weapon)) return;
        }

        shares.RemoveAll(static share => share.Applied >= share.Damage);
        if (shares.Count == 0) Enabled = false;
    }

    private void clear()
    {
        shares.Clear();
        Enabled = false;
    }
}
