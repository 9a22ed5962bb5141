namespace Redoubt;

/// <summary>What the tactical database knows about a kind of unit. All units of the kind share it.</summary>
public abstract class UnitInfo : TacticalDatabaseInfo
{
    public int Health { get; set; }
}
