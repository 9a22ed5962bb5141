namespace Redoubt.Content;

/// <summary>Plays without a player: starts the first wave, and calls each next one as soon as the field is clear.</summary>
public sealed class WaveCaller : InjectableEnhancedBehaviour
{
    [InjectManager] private SceneManager scene = null!;
    [InjectManager] private EnemyUnitManager enemies = null!;

    private WaveButton button = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        button = Engine.Scenes.findFirst<WaveButton>(includeInactive: true)!;
    }

    protected override void onFrame()
    {
        if (scene.IsStarted && enemies.TotalNumberOfAliveEnemies == 0) button.callWave();
    }
}
