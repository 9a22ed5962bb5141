/*
 * Sets the command centre's upgrades apart by type; CommandCentreTurretUpgrade narrows it for the
 * gun.
 */
namespace Redoubt;

public class CommandCentreUpgrade : TowerUpgrade;
