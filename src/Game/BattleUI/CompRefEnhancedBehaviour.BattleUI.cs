/*
 * Hands the battle's managers to derived behaviours by reading them from UnitComponentAggregator
 * at each access; nothing is stored here, and PathAreaVisualisationManager may be null.
 */
namespace Redoubt;

public abstract partial class CompRefEnhancedBehaviour
{
    public CameraManager CameraManager => UnitComponentAggregator.CameraManager;

    public InputManager InputManager => UnitComponentAggregator.InputManager;

    public InGameUIManager InGameUIManager => UnitComponentAggregator.InGameUIManager;

    public EnemyWaveSpawnManager EnemyWaveSpawnManager => UnitComponentAggregator.EnemyWaveSpawnManager;

    public PathAreaVisualisationManager? PathAreaVisualisationManager => UnitComponentAggregator.PathAreaVisualisationManager;
}
