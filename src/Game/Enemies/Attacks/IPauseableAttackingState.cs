namespace Redoubt;

/// <summary>An attack that some hits freeze for a while.</summary>
public interface IPauseableAttackingState
{
    void pause(float pausePeriodSeconds);
}
