using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sends enemies of all kinds down the roads, for ever and evenly. The field is not empty at the start.</summary>
internal sealed class EnemyStream : CompRefEnhancedBehaviour
{
    private const float SpareStock = 1.6f;

    private int lane;

    public (Template Enemy, float Share)[] Kinds { get; set; } = [];

    /// <summary>In turns: those of all roads in one lane, then in the next.</summary>
    public VectorPath[] Paths { get; set; } = [];

    public int Roads { get; set; } = 1;

    public float SecondsBetween { get; set; } = 1.25f;

    public int NumberAtStart { get; set; } = 44;

    /// <summary>So many on the field are enough.</summary>
    public int MostAlive { get; set; } = 60;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        foreach (var (enemy, _) in Kinds) enemy.preparePictures();
        SceneManager.OnLevelStartCallback += () => startRoutine(flow());
    }

    private IEnumerator<Wait?> flow()
    {
        stockPool();
        for (var i = 0; i < NumberAtStart; i++) send((i + GameRandom.range(0.2f, 0.8f)) / NumberAtStart * 0.85f);
        while (true)
        {
            // Tenths, as each length of a wait is kept.
            yield return Yielders.getWaitScaled(MathF.Round(SecondsBetween * GameRandom.range(0.75f, 1.25f), 1));
            var score = GlobalManagerRegistry.getManager<BattleScore>()!;
            if (score.Spawned - score.Kills < MostAlive) send(0);
        }
    }

    /// <summary>Chance may want many of one kind at a time: they are all made now, not in mid-battle.</summary>
    private void stockPool()
    {
        var stock = new List<SceneObject>();
        foreach (var (enemy, share) in Kinds)
            for (var i = 0; i < share * MostAlive * SpareStock / Kinds.Sum(kind => kind.Share); i++)
                stock.Add(ResourceManager.loadInstance(enemy, ResourceManager.FreeResourceParentTransform.Position));
        foreach (var enemy in stock) ResourceManager.release(enemy);
    }

    private void send(float partOfWayDone)
    {
        var path = Paths[lane * Roads + GameRandom.range(0, Roads)];
        lane = (lane + 1) % (Paths.Length / Roads);
        var first = (int)(partOfWayDone * (path.Count - 1));
        var enemy = ResourceManager.loadInstance(choose(), path.PathPointPositions[first]).getComponent<TrialEnemy>()!;
        enemy.Position += enemy.getOffsetFromPath();
        var place = enemy.getComponent<PathFollowData>() ?? enemy.SceneObject.add<PathFollowData>();
        place.Path = path;
        place.CurrentIndexOfPath = first + 1;
        enemy.CurrentAngleAroundYAxis = enemy.getAngleOfLookVectorAroundYAxis(path.PathPointPositions[first + 1] - path.PathPointPositions[first]);
        enemy.moveAlongPathFromSpawnPoint(path);
        GlobalManagerRegistry.getManager<BattleScore>()!.Spawned++;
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
