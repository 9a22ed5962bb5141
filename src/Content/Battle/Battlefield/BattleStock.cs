namespace Redoubt.Content;

/// <summary>
/// Makes the enemies of a mission while it loads, and what any fight needs many of: neither they nor their pictures are waited for
/// in the battle, and no collection has to move them then.
/// </summary>
internal sealed class BattleStock : EnhancedBehaviour
{
    /// <summary>Of one kind. The endless waves of Survival make the rest as they grow.</summary>
    private const int Most = 60;

    /// <summary>Eggs and hatchlings of one parent.</summary>
    private const int Brood = 4;

    private static readonly (Template Template, int Number)[] usual =
    [
        (HealthBars.Alien, 80),
        (HealthBars.Human, 40),
        (EnemyArrows.Arrow, 40),
        (BattleEffects.GunShot, 12),
        (BattleEffects.Tracer, 15),
        (BattleEffects.BulletHitsFlesh, 20),
        (BattleEffects.RocketExplodes, 12),
        (BattleEffects.ScorchMark, 30),
    ];

    public Level Level { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var largest = new Dictionary<Template, int>();
        foreach (var wave in WaveTable.read(Level, DifficultyManager.Instance.MissionMode).Concat(Level.SideWaves?.read(DifficultyManager.Instance.MissionMode) ?? []))
            foreach (var group in wave)
            {
                if (group.Template is not { } template) continue;
                need(template, group.Number);
                if (group.Kind!.Values.Brood is { } brood) need(brood.Template, group.Number * Brood);
            }

        if (DifficultyManager.Instance.MissionMode != MissionMode.Medium)
            foreach (var extra in Level.Extras) need(extra.Template, 2);

        foreach (var (template, number) in largest)
        {
            template.preparePictures();
            ResourceManager.Instance.prepare(template, Math.Min(number, Most));
        }

        foreach (var (template, number) in usual) ResourceManager.Instance.prepare(template, number);

        void need(Template template, int number) => largest[template] = Math.Max(largest.GetValueOrDefault(template), number);
    }
}
