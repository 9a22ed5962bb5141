namespace Redoubt.Content;

/// <summary>Makes the enemies of a mission while it loads: none of them, nor its pictures, is waited for in the battle.</summary>
internal sealed class EnemyStock : InjectableEnhancedBehaviour
{
    /// <summary>Of one kind. The endless waves of Survival make the rest as they grow.</summary>
    private const int Most = 60;

    [InjectManager] private ResourceManager pool = null!;
    [InjectManager] private DifficultyManager difficulty = null!;

    /// <summary>Eggs and hatchlings of one parent.</summary>
    private const int Brood = 4;

    public Level Level { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var largest = new Dictionary<EnemyKind, int>();
        foreach (var wave in WaveTable.read(Level, difficulty.MissionMode))
            foreach (var group in wave)
            {
                if (group.Kind is not { } kind) continue;
                need(kind, group.Number);
                if (kind.Values.Brood is { } brood) need(brood, group.Number * Brood);
            }

        foreach (var (kind, number) in largest)
        {
            kind.Template.preparePictures();
            pool.prepare(kind.Template, Math.Min(number, Most));
        }

        void need(EnemyKind kind, int number) => largest[kind] = Math.Max(largest.GetValueOrDefault(kind), number);
    }
}
