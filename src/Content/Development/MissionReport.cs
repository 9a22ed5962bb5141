/*
 * Puts the state of the running mission into one line of text, read from the injected managers at
 * the moment of the call.
 */
using System.Globalization;

namespace Redoubt.Content;

/// <summary>How a mission stands. The same seed gives the same numbers.</summary>
internal sealed class MissionReport : InjectableEnhancedBehaviour, IRunResult
{
    [InjectManager] private SceneManager scene = null!;
    [InjectManager] private ScoreManager score = null!;
    [InjectManager] private EnemyWaveSpawnManager waves = null!;
    [InjectManager] private EnemyUnitManager enemies = null!;

    /// <summary>
    /// Completion is asked first, so it wins if both flags are set.
    /// </summary>
    private string Result => scene.IsMissionComplete ? "won" : scene.IsMissionFailed ? "lost" : "open";

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every machine. Without a unit to
    /// protect, health stays blank.
    /// </summary>
    public string describe() => string.Create(CultureInfo.InvariantCulture,
        $"mission: result={Result} wave={waves.CurrentWaveNumber}/{waves.TotalWaveCount} credits={score.Credits} kills={enemies.TotalEnemiesKilled} alive={enemies.TotalNumberOfAliveEnemies} health={scene.UnitToProtect?.Health:0.00} damage={scene.UnitToProtectTotalDamageReceived:0.00}");
}
