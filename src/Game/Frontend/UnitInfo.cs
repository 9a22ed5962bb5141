namespace Redoubt;

/// <summary>What the tactical database knows about a unit.</summary>
public class UnitInfo
{
    public int FullHealthValue { get; set; }
}
