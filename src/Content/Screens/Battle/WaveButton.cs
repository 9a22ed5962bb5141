using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Starts the first wave, and calls each next one before its time while its countdown runs.</summary>
internal sealed class WaveButton : InjectableEnhancedBehaviour
{
    [InjectManager] private EnemyWaveSpawnManager waves = null!;
    [InjectManager] private ScoreManager score = null!;

    private SceneObject face = null!;
    private TextLabel text = null!;

    /// <summary>The first wave waits for the player; later ones can be called once the one before has come.</summary>
    private bool IsWaveWaiting => waves.CurrentWaveNumber == 0 || waves.ScheduledTimeUntilNextWave > 0;

    public static void build(SceneObject hud)
    {
        const float width = 300, top = Style.ScreenMargin + 92;
        var holder = hud.addBox("Wave button", 0, 0, width, Style.SmallestTarget).at(Place.Top, 0, top);
        holder.add<WaveButton>(caller =>
        {
            var button = holder.addTextButton("", 0, 0, width, Style.SmallestTarget).withSound(Sounds.Click);
            button.Clicked += caller.callWave;
            caller.face = button.SceneObject;
            caller.text = button.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
            (caller.text.Colour, caller.text.Style) = (Palette.Amber, Lettering.Button with { EqualDigits = true });
        });
    }

    public void callWave()
    {
        if (!IsWaveWaiting) return;
        if (waves.ScheduledTimeUntilNextWave > 0) score.onEarlyWaveCall(waves.ScheduledTimeUntilNextWave);
        waves.spawnNextWave();
    }

    protected override void onFrame()
    {
        if (face.Active != IsWaveWaiting) face.Active = IsWaveWaiting;
        if (waves.CurrentWaveNumber == 0) text.set("START FIRST WAVE");
        else text.set($"CALL NEXT WAVE · {MathF.Ceiling(waves.ScheduledTimeUntilNextWave):0} s");
    }
}
