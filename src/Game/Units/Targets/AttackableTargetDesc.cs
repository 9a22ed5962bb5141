namespace Redoubt;

/// <summary>A target held beyond a call: once its generation has changed, it is another unit.</summary>
public readonly struct AttackableTargetDesc(AttackableTarget target)
{
    public AttackableTarget AttackableTarget { get; } = target;

    public int OriginalGeneration { get; } = target.Generation;

    public bool HasGenerationChanged => AttackableTarget.Generation != OriginalGeneration;
}
