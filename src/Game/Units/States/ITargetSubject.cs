namespace Redoubt;

/// <summary>A state that is about one target.</summary>
public interface ITargetSubject
{
    AttackableTarget? TargetToAttack { get; }
}
