namespace Redoubt;

/// <summary>An enemy that is part of the scenery until it stands up.</summary>
public interface ICanStandUp
{
    void playStandingUpAnimation();
}
