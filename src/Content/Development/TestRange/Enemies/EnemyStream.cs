using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sends enemies of all kinds down the roads, for ever and evenly. The field is not empty at the start.</summary>
internal sealed class EnemyStream : CompRefEnhancedBehaviour
{
    private const float SpareStock = 1.6f;

    private const float SecondsBetweenLooks = 0.25f;

    /// <summary>One that comes nearer than this to somebody ahead walks slower for a while.</summary>
    private const float Distance = 1.35f;

    private const float CarefulSpeed = 0.45f;

    private readonly List<(TrialEnemy Unit, int Generation)> walkers = [];
    private readonly List<(TrialEnemy Unit, Vector3 Place)> moving = [];
    private int lane;
    private int flights;
    private float nextLook;

    public (Template Enemy, float Share)[] Kinds { get; set; } = [];

    /// <summary>In turns: those of all roads in one lane, then in the next.</summary>
    public VectorPath[] Paths { get; set; } = [];

    public int Roads { get; set; } = 1;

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
        SceneManager.OnLevelStartCallback += () => startRoutine(flow());
    }

    protected override void onFrame()
    {
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        keepDistances();
    }

    /// <summary>Those who walk on after a stop would else go in one heap.</summary>
    private void keepDistances()
    {
        walkers.RemoveAll(static walker => walker.Unit.Generation != walker.Generation || walker.Unit.AttackableTarget is not { CanBeAttacked: true });
        moving.Clear();
        foreach (var (walker, _) in walkers)
            if (walker.IsInMovingState) moving.Add((walker, walker.PositionOnPath));
        foreach (var (walker, place) in moving)
        {
            var isFree = true;
            foreach (var (other, otherPlace) in moving)
            {
                var way = otherPlace - place;
                if (way.LengthSquared() > Distance * Distance || other == walker || !(Vector3.Dot(way, walker.Velocity) > 0)) continue;
                isFree = false;
                break;
            }

            var speed = walker.MaxSpeed * (isFree ? 1 : CarefulSpeed);
            if (walker.Speed != speed) walker.Speed = speed;
        }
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
        foreach (var (enemy, share) in Kinds)
            ResourceManager.prepare(enemy, (int)MathF.Ceiling(share * MostAlive * SpareStock / Kinds.Sum(kind => kind.Share)));
    }

    private void send(float partOfWayDone)
    {
        var enemy = ResourceManager.loadInstance(choose(), ResourceManager.FreeResourceParentTransform.Position).getComponent<TrialEnemy>()!;
        var path = enemy.Flies ? AirPaths[flights++ % AirPaths.Length] : chooseRoad();
        enemy.AttacksFromRight = flights % 2 == 0;
        if (!enemy.Flies) walkers.Add((enemy, enemy.Generation));
        var first = (int)(partOfWayDone * (path.Count - 1));
        enemy.Position = path.PathPointPositions[first];
        enemy.Position += enemy.getOffsetFromPath();
        var place = enemy.getComponent<PathFollowData>() ?? enemy.SceneObject.add<PathFollowData>();
        place.Path = path;
        place.CurrentIndexOfPath = first + 1;
        enemy.CurrentAngleAroundYAxis = enemy.getAngleOfLookVectorAroundYAxis(path.PathPointPositions[first + 1] - path.PathPointPositions[first]);
        enemy.moveAlongPathFromSpawnPoint(path);
        GlobalManagerRegistry.getManager<BattleScore>()!.Spawned++;
    }

    private VectorPath chooseRoad()
    {
        var road = Paths[lane * Roads + GameRandom.range(0, Roads)];
        lane = (lane + 1) % (Paths.Length / Roads);
        return road;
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
