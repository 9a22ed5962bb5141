/*
 * Gives access to the battle's managers, each through onceRegistered and a field of its own. The
 * field is passed by ref, so that the helper can fill it in; it starts as null, and a new manager
 * needs both a field and a property.
 */
namespace Redoubt;

public sealed partial class ComponentAggregator
{
    private ManagerRef<CameraManager>? cameraManager;
    private ManagerRef<InputManager>? inputManager;
    private ManagerRef<InGameUIManager>? inGameUIManager;
    private ManagerRef<EnemyWaveSpawnManager>? enemyWaveSpawnManager;
    private ManagerRef<PathAreaVisualisationManager>? pathAreaVisualisationManager;

    public CameraManager CameraManager => onceRegistered(ref cameraManager);

    public InputManager InputManager => onceRegistered(ref inputManager);

    public InGameUIManager InGameUIManager => onceRegistered(ref inGameUIManager);

    public EnemyWaveSpawnManager EnemyWaveSpawnManager => onceRegistered(ref enemyWaveSpawnManager);

    /// <summary>None in a scene without a path.</summary>
    public PathAreaVisualisationManager? PathAreaVisualisationManager => onceRegistered(ref pathAreaVisualisationManager);
}
