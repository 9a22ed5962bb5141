namespace Redoubt.Content;

/// <summary>Something of the player's side that only stands there.</summary>
internal class TrialBuilding : Unit
{
    public SecondaryLayer Kind { set => SecondaryLayer = value; }
}
