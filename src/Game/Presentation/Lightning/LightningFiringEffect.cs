using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A bolt between two ends, which may move meanwhile.</summary>
public sealed class LightningFiringEffect : WeaponFiringEffect
{
    /// <summary>Seconds in which a new bolt dazzles.</summary>
    private const float FlashTime = 0.08f;

    /// <summary>Part of the life in which the bolt fades.</summary>
    private const float FadingPart = 0.35f;

    /// <summary>Seconds.</summary>
    public float boltLifeTime = 0.5f;

    private LightningRenderer bolt = null!;
    private LightningNode start;
    private LightningNode end;
    private float age;

    public float BoltLifeTime => boltLifeTime;

    public override void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon) =>
        apply(startPosition, targetPosition);

    public void apply(LightningNode startNode, LightningNode endNode)
    {
        (start, end, age) = (startNode, endNode, 0);
        follow();
        ResourceManager.Instance.release(SceneObject, boltLifeTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        bolt = getRequiredComponent<LightningRenderer>();
    }

    /// <summary>When all others have moved.</summary>
    protected override void onAfterFrame()
    {
        age += TimeManager.DeltaTime;
        follow();
    }

    private void follow()
    {
        (bolt.Start, bolt.End) = (start.getPosition(), end.getPosition());
        var flash = MathF.Max(0, 1 - age / FlashTime);
        bolt.Strength = Math.Clamp((1 - age / boltLifeTime) / FadingPart, 0, 1) + flash * 0.8f;
    }
}
