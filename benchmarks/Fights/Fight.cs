using Redoubt.Content;

namespace Redoubt.Benchmarks;

/// <summary>A battle of the benchmark. All of it follows from its number, so that each one can be fought again.</summary>
internal sealed class Fight
{
    private static readonly MissionMode[] modes = Enum.GetValues<MissionMode>();

    public Fight(int number)
    {
        Number = number;
        Mission = Levels.Campaign[number % Levels.Campaign.Count];
        Mode = modes[number / Levels.Campaign.Count % modes.Length];
        var chance = new Random(number);
        Plan = BuildingPlan.All[chance.Next(BuildingPlan.All.Count)].Name;
        IsWild = chance.Next(3) > 0;
        IsSiege = IsWild && chance.Next(2) == 0;
    }

    public int Number { get; }

    public Level Mission { get; }

    public MissionMode Mode { get; }

    /// <summary>By which the player builds.</summary>
    public string Plan { get; }

    /// <summary>Somebody else gives orders as well.</summary>
    public bool IsWild { get; }

    /// <summary>Nothing harms the command centre for a long time: whoever reaches it stays there.</summary>
    public bool IsSiege { get; }

    public override string ToString() => $"battle {Number} ({Mission.Name}, {Mode}, {Plan}{(IsWild ? ", wild" : "")}{(IsSiege ? ", siege" : "")})";
}
