using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Light that gathers before a shot, and a ray that shows for whom it is meant. Its owner releases it.</summary>
public sealed class EnergyCharge : CompRefEnhancedBehaviour
{
    private const float FlickersPerSecond = 9;

    private LightningNode target;
    private float chargeTime;
    private float age;

    /// <summary>Grows where the shot will leave.</summary>
    public SpriteRenderer Gathering { get; set; } = null!;

    /// <summary>Lies on the target.</summary>
    public SpriteRenderer Mark { get; set; } = null!;

    public LineRenderer Ray { get; set; } = null!;

    /// <param name="seconds">Until the shot.</param>
    public void apply(AttackableTarget attackableTarget, float seconds)
    {
        (target, chargeTime, age) = (attackableTarget, seconds, 0);
        follow();
    }

    protected override void onAfterFrame()
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        age += TimeManager.DeltaTime;
        follow();
    }

    private void follow()
    {
        var progress = Math.Clamp(age / chargeTime, 0, 1);
        var place = target.getPosition();
        Gathering.Transform.LocalScale = new(0.3f + 1.1f * progress * progress);
        Mark.Transform.Position = place - Vector3.UnitZ;
        Mark.Transform.LocalScale = new(2.2f - 1.3f * progress);
        var flicker = 0.8f + 0.2f * MathF.Sin(age * FlickersPerSecond * MathF.Tau * (1 + progress));
        Mark.Colour = Mark.Colour.withAlpha((0.25f + 0.75f * progress) * flicker);
        Ray.Colour = Ray.Colour.withAlpha((0.2f + 0.8f * progress) * flicker);
        Ray.setPoints(Position, place);
    }
}
