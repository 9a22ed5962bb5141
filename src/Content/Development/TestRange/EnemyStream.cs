using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sends enemies of all kinds down the roads, for ever and evenly. The field is not empty at the start.</summary>
internal sealed class EnemyStream : CompRefEnhancedBehaviour
{
    private const float SpareStock = 1.6f;

    private int flights;

    public (Template Enemy, float Share)[] Kinds { get; set; } = [];

    /// <summary>Those who walk choose any of them.</summary>
    public VectorPath[] Paths { get; set; } = [];

    /// <summary>Those who fly take them in turns.</summary>
    public VectorPath[] AirPaths { get; set; } = [];

    public float SecondsBetween { get; set; } = 1.95f;

    public int NumberAtStart { get; set; } = 30;

    /// <summary>So many on the field are enough.</summary>
    public int MostAlive { get; set; } = 44;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        foreach (var (enemy, _) in Kinds) enemy.preparePictures();
        SceneManager.Instance.OnLevelStartCallback.add(() => startRoutine(flow()));
    }

    private IEnumerator<Wait?> flow()
    {
        stockPool();
        for (var i = 0; i < NumberAtStart; i++) send((i + GameRandom.range(0.2f, 0.8f)) / NumberAtStart * 0.85f);
        while (true)
        {
            // Tenths, as each length of a wait is kept.
            yield return Yielders.getWaitScaled(MathF.Round(SecondsBetween * GameRandom.range(0.75f, 1.25f), 1));
            var score = BattleScore.Instance;
            if (score.Spawned - score.Kills < MostAlive) send(0);
        }
    }

    /// <summary>Chance may want many of one kind at a time: they are all made now, not in mid-battle.</summary>
    private void stockPool()
    {
        foreach (var (enemy, share) in Kinds)
            ResourceManager.Instance.prepare(enemy, (int)MathF.Ceiling(share * MostAlive * SpareStock / Kinds.Sum(kind => kind.Share)));
    }

    private void send(float partOfWayDone)
    {
        var enemy = ResourceManager.Instance.loadInstance(choose(), ResourceManager.Instance.FreeResourceParentTransform.Position).getComponent<EnemyUnit>()!;
        enemy.SceneObject.getOrCreateComponent<ScoredEnemy>();
        var path = enemy.IsAirUnit ? AirPaths[flights++ % AirPaths.Length] : Paths[GameRandom.range(0, Paths.Length)];
        var first = (int)(partOfWayDone * (path.Count - 1));
        enemy.Position = path.PathPointPositions[first] + enemy.getOffsetFromPath();
        enemy.PathFollowData.Path = path;
        enemy.PathFollowData.CurrentIndexOfPath = first + 1;
        enemy.CurrentAngleAroundYAxis = enemy.getAngleOfLookVectorAroundYAxis(path.PathPointPositions[first + 1] - path.PathPointPositions[first]);
        enemy.moveAlongPathFromSpawnPoint(path);
        BattleScore.Instance.Spawned++;
    }

    private Template choose()
    {
        var total = 0f;
        foreach (var (_, share) in Kinds) total += share;
        var pick = GameRandom.value() * total;
        foreach (var (enemy, share) in Kinds)
        {
            pick -= share;
            if (pick < 0) return enemy;
        }

        return Kinds[0].Enemy;
    }
}
