using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells when the next wave comes and who is in it: walkers, armoured ones and flyers.</summary>
internal sealed class WaveSignDisplay : CompRefEnhancedBehaviour
{
    /// <summary>World units from the middle of the sign to whom it would hide.</summary>
    private const float Reach = 1.3f;

    /// <summary>From the middle of its plate.</summary>
    private const float PlateReach = 0.6f;

    private const float AirAtEdge = 8;
    private const float RayLength = 100;
    private const float LowestAlpha = 0.35f;
    private const float FadeTime = 0.3f;

    /// <summary>Seconds that the sign waits for the second press.</summary>
    private const float TimeToThink = 3;

    private readonly RayHit[] hits = new RayHit[4];
    private NextEnemyWaveVisualisationController sign = null!;

    private float timeToThink;

    /// <summary>None before the first wave.</summary>
    private int? shownSeconds;

    public TextLabel Seconds { get; set; } = null!;

    /// <summary>In place of the seconds before the first wave.</summary>
    public Image Waiting { get; set; } = null!;

    /// <summary>Everything that is seen.</summary>
    public CanvasGroup Body { get; set; } = null!;

    public RectTransform Plate { get; set; } = null!;

    /// <summary>Of the plate with the numbers, from the middle of the sign.</summary>
    public float PlateDistance { get; set; }

    /// <summary>Each stands in a row of its own with its icon.</summary>
    public TextLabel[] Counts { get; set; } = [];

    /// <summary>How many times as much health they have as in the first wave.</summary>
    public TextLabel Toughness { get; set; } = null!;

    /// <summary>In place of the seconds until the second press.</summary>
    public TextLabel Question { get; set; } = null!;

    /// <returns>False at the first press, which only asks.</returns>
    public bool confirmFirstWave()
    {
        if (timeToThink > 0) return true;
        timeToThink = TimeToThink;
        return false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        sign = getRequiredComponent<NextEnemyWaveVisualisationController>();
    }

    protected override void onEnabled()
    {
        Span<int> numbers = stackalloc int[3];
        foreach (var kind in sign.AnnouncedEnemies) numbers[kind is null ? 0 : getClass(kind)]++;
        for (var i = 0; i < Counts.Length; i++)
        {
            Counts[i].SceneObject.Parent!.Active = numbers[i] > 0;
            Counts[i].set($"{numbers[i]}");
        }

        if (EnemyWaveSpawnManager.IfPresent is not { } waves) return;
        var tenths = (int)MathF.Round(10 * waves.getToughness(waves.CurrentWaveNumber + 1));
        Toughness.SceneObject.Parent!.Active = tenths > 10;
        Toughness.set($"x{tenths / 10}.{tenths % 10}");
    }

    protected override void onAfterFrame()
    {
        timeToThink -= Time.RealDeltaTime;
        Question.SceneObject.Active = !sign.HasCountdown && timeToThink > 0;
        Waiting.Enabled = !sign.HasCountdown && !Question.SceneObject.Active;
        int? seconds = sign.HasCountdown ? (int)MathF.Ceiling(EnemyWaveSpawnManager.Instance.ScheduledTimeUntilNextWave) : null;
        if (seconds != shownSeconds) Seconds.set($"{shownSeconds = seconds}");
        // The fight below it is what counts, unless a lesson holds it still to point at the sign.
        var isInTheWay = SceneManager.IfPresent is not { IsPaused: true }
            && Physics.sphereCastAll(Position, Reach, Vector3.UnitZ, RayLength, Layers.mask(GlobalLayers.enemyUnit), hits) > 0;
        var step = Time.RealDeltaTime / FadeTime;
        Body.Alpha = Math.Clamp(Body.Alpha + (isInTheWay ? -step : step), LowestAlpha, 1);
        // Not where the arrow points, and not on somebody's platform.
        var way = sign.WayOfEnemies.Y;
        Plate.AnchoredPosition = new(getWayIntoView(), way < -0.5f || (way < 0.5f && isPlatformBelow()) ? PlateDistance : -PlateDistance);
    }

    /// <summary>A plate with many numbers is wider than its sign, which stands at the edge of the screen.</summary>
    private float getWayIntoView()
    {
        var area = getRequiredComponent<RectTransform>();
        var seen = area.getRectInScreenSpace();
        var pixels = seen.Width / area.Width;
        var reach = (Plate.Width / 2 + AirAtEdge) * pixels;
        return (Math.Clamp(seen.Centre.X, reach, Screen.Width - reach) - seen.Centre.X) / pixels;
    }

    private bool isPlatformBelow()
    {
        var place = Body.SceneObject.Transform.toWorldPoint(new(0, -PlateDistance, 0));
        var count = Physics.sphereCastAll(place, PlateReach, Vector3.UnitZ, RayLength, Layers.mask(GlobalLayers.selector), hits);
        for (var i = 0; i < count; i++)
            if (hits[i].SceneObject.getComponent<UnitSelector>().exists()) return true;
        return false;
    }

    private static int getClass(Template template)
    {
        var values = Enemies.All.First(kind => kind.Template == template || kind.Values.OnTrails == template).Values;
        if (values.IsFlyer) return 2;
        return values.Armour > ArmourClass.Weak ? 1 : 0;
    }
}
