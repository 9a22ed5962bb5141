namespace Redoubt;

public abstract partial class AttackableTarget
{
    /// <summary>The enemies around it.</summary>
    public Crowd Crowd => field ??= new();
}
