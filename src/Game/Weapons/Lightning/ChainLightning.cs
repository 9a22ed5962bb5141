namespace Redoubt;

/// <summary>A shot of a <see cref="LightningGun"/> on its way from target to target.</summary>
internal sealed class ChainLightning
{
    public SpatialTree Tree { get; } = new();

    /// <summary>Level time at which the first target begins to suffer.</summary>
    public float HitTime { get; set; }

    public bool HasHit { get; set; }

    /// <summary>In the order of their times.</summary>
    public Queue<ChainJump> Jumps { get; } = [];

    public bool IsOver => HasHit && Jumps.Count == 0;

    public void clear()
    {
        HasHit = false;
        Tree.clear();
        Jumps.Clear();
    }
}

/// <summary>From one target to all below it.</summary>
/// <param name="Power">What is left of the shot's power, from 1 down to 0.</param>
/// <param name="Time">Level time.</param>
internal readonly record struct ChainJump(SpatialTreeNode From, float Power, float Time);
