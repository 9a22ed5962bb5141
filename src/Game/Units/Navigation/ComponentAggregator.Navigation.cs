/*
 * Hands out two navigation managers through onceRegistered, which takes each field by reference
 * and can fill it.
 */
namespace Redoubt;

public sealed partial class ComponentAggregator
{
    private ManagerRef<NavigationManager>? navigationManager;
    private ManagerRef<EnemyPathManager>? enemyPathManager;

    public NavigationManager NavigationManager => onceRegistered(ref navigationManager);

    public EnemyPathManager EnemyPathManager => onceRegistered(ref enemyPathManager);
}
