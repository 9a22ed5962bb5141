namespace Redoubt.Benchmarks;

/// <summary>Knows some of the rules, and follows one battle to see whether they are kept.</summary>
internal interface IWatch
{
    /// <summary>Several times a second.</summary>
    /// <param name="enemies">All who live.</param>
    void look(IReadOnlyList<EnemyUnit> enemies);
}
