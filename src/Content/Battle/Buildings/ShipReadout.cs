using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the autopilot measures: figures beside the ship, for those who look closely.</summary>
internal sealed class ShipReadout : EnhancedBehaviour
{
    /// <summary>Half the height of the view in which the figures are gone. They appear over one unit less.</summary>
    private const float FarView = 5.7f;

    private const float Period = 0.1f;

    private float nextMeasurement;

    public CanvasGroup Figures { get; set; } = null!;

    public TextLabel Place { get; set; } = null!;

    public TextLabel Load { get; set; } = null!;

    protected override void onEnabled() => nextMeasurement = 0;

    protected override void onBeforeDrawing()
    {
        Figures.Alpha = Math.Clamp(FarView - Camera.Main!.OrthographicSize, 0, 1);
        if (Figures.Alpha == 0) return;
        // Divided so that all the decimals are filled.
        Place.set($"LOC {Position.X + 20 / Math.PI:N12}");
        if (TimeManager.TimeSinceLevelLoaded < nextMeasurement) return;
        nextMeasurement = TimeManager.TimeSinceLevelLoaded + Period;
        Load.set($"LXE {GameRandom.Looks.Next(100) / Math.PI:N10}");
    }
}
