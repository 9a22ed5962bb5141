namespace Redoubt.Content;

/// <summary>The first level, where every unit is tried out.</summary>
internal static class TestRange
{
    public static void build()
    {
        BattleScene.build(Missions.TestRange);
        TrialField.build();
    }
}
