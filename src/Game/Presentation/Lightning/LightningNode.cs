using System.Numerics;

namespace Redoubt;

/// <summary>
/// One end of a bolt. It follows a target or another object for as long as that is in play, and then stays where it was.
/// </summary>
public struct LightningNode
{
    private readonly int generation;
    private EnhancedBehaviour? followed;
    private Vector3 position;

    public LightningNode(Vector3 position) => this.position = position;

    public LightningNode(EnhancedBehaviour followed)
    {
        (this.followed, generation) = (followed, followed.Generation);
        position = placeOf(followed);
    }

    public static implicit operator LightningNode(Vector3 position) => new(position);

    public static implicit operator LightningNode(EnhancedBehaviour followed) => new(followed);

    /// <summary>To be asked in every frame, as it remembers the last answer.</summary>
    public Vector3 getPosition()
    {
        if (followed is null) return position;
        if (followed.IsInCacheOrIsBeingPreparedForCached || followed.Generation != generation
            || followed is AttackableTarget { CanBeAttacked: false }) followed = null;
        else position = placeOf(followed);
        return position;
    }

    private static Vector3 placeOf(EnhancedBehaviour followed) =>
        followed is AttackableTarget target ? target.AttackPosition : followed.Position;
}
