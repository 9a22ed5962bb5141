using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The main menu, as a player finds it between his battles.</summary>
public sealed class MissionListTests : EngineTest
{
    private readonly string saves = Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-tests").FullName;

    public MissionListTests() => GameContent.define();

    private static MainMenuManager Menu => GlobalManagerRegistry.getManager<MainMenuManager>()!;

    private static TechPointsManager TechPoints => GlobalManagerRegistry.getManager<TechPointsManager>()!;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    [Fact]
    public void aVictoryOpensTheNextMission()
    {
        visit();
        Assert.Equal((1, "1"), (Menu.SelectedLevel.MissionNumber, describeOpen()));
        Menu.levelSelectionButtons[1].Button.click();
        Assert.Equal(1, Menu.SelectedLevel.MissionNumber);

        // In whatever mode.
        var record = new MissionData();
        record.setMissionCompleted(MissionMode.Survival);
        PersistenceManager.save(1, record);
        visit();
        Assert.Equal((2, "1 2"), (Menu.SelectedLevel.MissionNumber, describeOpen()));

        Menu.levelSelectionButtons[0].Button.click();
        Assert.Equal(1, Menu.SelectedLevel.MissionNumber);
        Assert.Equal([true, false, false, false], Menu.levelSelectionButtons.Select(button => button.levelMenuVisualisation.Active).Take(4));
        Assert.Empty(Logged);
    }

    [Fact]
    public void newPlayersGetTheirFirstTechPointsOnce()
    {
        visit();
        Assert.Equal(5, TechPoints.Points);
        TechPoints.Points = 0;
        visit();
        Assert.Equal(0, TechPoints.Points);

        new SceneObject("Delete all").add<DeleteAllSavedData>().onClick();
        runFrames(3);
        Assert.Equal(5, TechPoints.Points);
    }

    private static void visit()
    {
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(3);
    }

    private static string describeOpen() =>
        string.Join(' ', Menu.levelSelectionButtons.Where(button => button.isUnlocked).Select(button => button.levelMainMenuDesc.MissionNumber));
}
