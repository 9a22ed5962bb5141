namespace Redoubt;

public sealed partial class ComponentAggregator
{
    private ManagerRef<CameraManager>? cameraManager;
    private ManagerRef<InputManager>? inputManager;
    private ManagerRef<InGameUIManager>? inGameUIManager;
    private ManagerRef<EnemyWaveSpawnManager>? enemyWaveSpawnManager;

    public CameraManager CameraManager => onceRegistered(ref cameraManager);

    public InputManager InputManager => onceRegistered(ref inputManager);

    public InGameUIManager InGameUIManager => onceRegistered(ref inGameUIManager);

    public EnemyWaveSpawnManager EnemyWaveSpawnManager => onceRegistered(ref enemyWaveSpawnManager);
}
