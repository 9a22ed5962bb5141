/*
 * Uses the list page unchanged, with no figures of its own.
 */
namespace Redoubt;

public sealed class TacticalDatabaseTutorialInfoDisplayManager : TacticalDatabaseListPage;
