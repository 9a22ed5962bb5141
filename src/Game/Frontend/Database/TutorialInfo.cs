/*
 * Adds no data; its type alone leads select to the tutorial page.
 */
namespace Redoubt;

public sealed class TutorialInfo : TacticalDatabaseInfo;
