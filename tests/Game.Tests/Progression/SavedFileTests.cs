/*
 * Spoils, blocks and deletes save files on disk and checks what the persistence layer still
 * returns, which files it keeps and which trouble it reports. A record is JSON in UTF-8, written
 * as Base64 text; encode() and decode() translate it so that tests can alter or read it. Most of
 * the tests work on the record of mission 3, which win() loads, extends and saves, so that two
 * wins leave the newer state in the file and the older one in its copy. Trouble is kept until
 * takeTrouble() fetches it, which also clears it.
 */
using System.Text;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Progression;

/// <summary>What may happen to the files of a player, and what it costs him.</summary>
public sealed class SavedFileTests : EngineTest
{
    private readonly string folder;
    /// <summary>
    /// The record of mission 3, to which win() is bound as well. Beside it lie '.old' for the copy,
    /// '.new' for a save under way and '.damaged' with a number for spoilt files.
    /// </summary>
    private readonly string file;

    public SavedFileTests()
    {
        folder = Path.Combine(Device.SaveFolder, "gd");
        file = Path.Combine(folder, "3", "mdl.dat");
    }

    /// <summary>The mission's record after Medium, then Hard were won; the copy knows only Medium.</summary>
    public static TheoryData<string, Func<string, byte[]>> Damages => new()
    {
        { "emptied", _ => [] },
        { "cut in the middle", text => Encoding.ASCII.GetBytes(text[..(text.Length / 2)]) },
        { "cut at a whole group of letters", text => Encoding.ASCII.GetBytes(text[..(text.Length / 8 * 4)]) },
        { "its last letter lost", text => Encoding.ASCII.GetBytes(text[..^1]) },
        { "zeros of the same length, as after a power cut", text => new byte[text.Length] },
        { "random bytes", text => [.. text.Select((_, i) => (byte)(i * 151 + 7))] },
        { "written twice", text => Encoding.ASCII.GetBytes(text + text) },
        { "a letter changed to a sign", text => Encoding.ASCII.GetBytes(text.Replace('e', '#')) },
        { "plain text", _ => "all missions won, please"u8.ToArray() },
        { "plain JSON", text => Convert.FromBase64String(text) },
        { "no JSON", _ => encode("hello") },
        { "nothing", _ => encode("null") },
        { "a list", _ => encode("[1,2]") },
        { "a number", _ => encode("7") },
        { "broken letters", _ => Encoding.ASCII.GetBytes(Convert.ToBase64String([0x7B, 0x22, 0xFF, 0xFE, 0x22, 0x3A, 0x31, 0x7D])) },
        { "a missing bracket", text => encode(decode(text)[..^1]) },
        { "a number that is a word", text => encode(decode(text).Replace("[0,0]", "[\"many\",0]")) },
        { "a number too large", text => encode(decode(text).Replace("[0,0]", "[99999999999,0]")) },
        { "no list where one belongs", text => encode(decode(text).Replace("[0,0]", "null")) },
        { "lists of different lengths", text => encode(decode(text).Replace("[0,0]", "[0]")) },
        { "a mode that doesn't exist", text => encode(decode(text).Replace("Mode\":1", "Mode\":77")) },
        { "longer than any record", text => Encoding.ASCII.GetBytes(text + new string(' ', 2 << 20)) },
        { "a mode twice", text => encode(decode(text).Replace("[1,2]", "[1,1]")) },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void damageCostsTheLastSaveAtMost(string damage, Func<string, byte[]> spoil)
    {
        PersistenceManager.save(new TechPoints { Number = 12 });
        win(MissionMode.Medium);
        win(MissionMode.Hard);
        // The cases that alter JSON need its present form: a Replace that finds nothing leaves the
        // record whole, Hard still counts as won, and the test fails. The cut at whole groups
        // keeps valid Base64, since four letters form a group: of 44 letters, 44 / 8 * 4 leaves
        // 20. Trailing spaces are ignored by the Base64 decoder, so in that case it is the length
        // that gives the file away.
        var spoilt = spoil(File.ReadAllText(file));
        File.WriteAllBytes(file, spoilt);

        var record = PersistenceManager.loadMissionData(3)!;
        // Hard was only in the spoilt file; Medium comes from the copy made when Hard was saved.
        Assert.Equal((true, false), (record.isMissionCompleted(MissionMode.Medium), record.isMissionCompleted(MissionMode.Hard)));
        Assert.Single(Logged);
        // The tuple is evaluated from left to right, so the second call shows that the first one
        // cleared the trouble.
        Assert.Equal((SavingTrouble.Damaged, SavingTrouble.None), (PersistenceManager.takeTrouble(), PersistenceManager.takeTrouble()));

        // Saving must work again after the damage, and the second save must not lose what the
        // first one wrote.
        win(MissionMode.Hard);
        win(MissionMode.Survival);
        Assert.True(PersistenceManager.loadMissionData(3)!.isMissionCompleted(MissionMode.Hard), damage);
        // The spoilt file is set aside byte for byte under a new name, not overwritten by the
        // saves above.
        Assert.Equal(spoilt, File.ReadAllBytes(file + ".damaged1"));
        Assert.Equal(12, PersistenceManager.load<TechPoints>()!.Number);
    }

    [Fact]
    public void noFilePushesOutAnEarlierOne()
    {
        win(MissionMode.Medium);
        for (var i = 1; i <= 2; i++)
        {
            // Loading is what sets the damaged file aside here, so each round takes the next free
            // number.
            File.WriteAllText(file, $"damage {i}");
            Assert.NotNull(PersistenceManager.loadMissionData(3));
        }

        // The copy as well, and damage that nobody has read before the next save.
        win(MissionMode.Medium);
        win(MissionMode.Hard);
        File.WriteAllText(file, "damage 3");
        // Both files are now spoilt, and the save that follows must set them aside without a load
        // having found them first.
        File.WriteAllText(file + ".old", "damage 4");
        PersistenceManager.save(3, new MissionData());
        Assert.Equal(["damage 1", "damage 2", "damage 3"], Enumerable.Range(1, 3).Select(i => File.ReadAllText($"{file}.damaged{i}")));
        // The copy is numbered by itself and starts at 1, although the main file has already
        // reached 3.
        Assert.Equal("damage 4", File.ReadAllText(file + ".old.damaged1"));
        // Damage met several times before anyone asks is reported as one trouble.
        Assert.Equal(SavingTrouble.Damaged, PersistenceManager.takeTrouble());
        Assert.Equal(SavingTrouble.None, PersistenceManager.takeTrouble());
    }

    [Fact]
    public void aGameEndedBetweenTwoStepsOfASaveLosesNothing()
    {
        win(MissionMode.Medium);
        // This is the state in which the previous record is already the copy while the new one is
        // only partly written and hasn't got its final name.
        File.Move(file, file + ".old");
        File.WriteAllText(file + ".new", "half a rec");
        Assert.True(PersistenceManager.loadMissionData(3)!.isMissionCompleted(MissionMode.Medium));
        win(MissionMode.Hard);
        Assert.True(PersistenceManager.loadMissionData(3)!.isMissionCompleted(MissionMode.Hard));
        // An interrupted save isn't damage: the copy steps in without a message, and the
        // unfinished file does no harm to the next save.
        Assert.Equal((0, SavingTrouble.None), (Logged.Count, PersistenceManager.takeTrouble()));
    }

    [Fact]
    public void withoutADiskTheGameGoesOnAndSavesLater()
    {
        // Nothing can be written below a file.
        File.WriteAllText(folder, "in the way");
        // Both saves fail on disk, but the records stay in memory, from where the next two checks
        // are answered.
        win(MissionMode.Medium);
        PersistenceManager.save(new TechPoints { Number = 5 });
        Assert.True(SceneManager.isMissionCompleteInCampaignMode(3));
        Assert.Equal(5, PersistenceManager.load<TechPoints>()!.Number);
        Assert.Contains("changes will be lost", Logged[0]);
        // Two failed saves make one report.
        Assert.Equal((SavingTrouble.NotSaved, SavingTrouble.None), (PersistenceManager.takeTrouble(), PersistenceManager.takeTrouble()));

        File.Delete(folder);
        // Saving any record also writes those still waiting, so the tech points and the mission
        // reach the disk although only experience is saved here.
        PersistenceManager.save(new ExperiencePoints { Number = 9 });
        Assert.Equal("""{"number":5}""", decode(File.ReadAllText(Path.Combine(folder, "tp.dat"))));
        Assert.True(File.Exists(file));
    }

    [Fact]
    public void aSecondGameLeavesTheFirstOnesFilesAlone()
    {
        PersistenceManager.save(new TechPoints { Number = 5 });
        PersistenceManager.close();
        // FileShare.None keeps the file to this stream, as a running game would. close() comes
        // first, so that the next save has to find out anew whether the folder is free.
        using (new FileStream(Path.Combine(Device.SaveFolder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
        {
            PersistenceManager.save(new TechPoints { Number = 1 });
            // The new value is found in memory only; the 5 on disk is left as it was.
            Assert.Equal((1, SavingTrouble.OtherGameRuns), (PersistenceManager.load<TechPoints>()!.Number, PersistenceManager.takeTrouble()));
            Assert.False(PersistenceManager.deleteAll());
        }

        // Not when the first one has ended either: it may have saved more meanwhile.
        PersistenceManager.save(new TechPoints { Number = 2 });
        // The reset drops what was held in memory, so the 5 can only come from the file, and
        // neither the 1 nor the 2 was written.
        GameLoop.reset();
        Assert.Equal(5, PersistenceManager.load<TechPoints>()!.Number);
    }

    [Fact]
    public void allButTheDisplaySettingsCanBeDeleted()
    {
        PersistenceManager.OnSerialisedDataDeletedCallback.add(() => Events.Add("deleted"));
        Assert.True(PersistenceManager.deleteAll());
        win(MissionMode.Medium);
        DisplaySettings.Current = new() { HasInterference = false };
        // The settings must be saved before the manager is added, which takes its volume from them
        // when it starts.
        PersistenceManager.save(new AudioSettings { SettingVersion = SharedAudioMixerSettings.AudioSettingsVersion, MusicVolume = -20 });
        new SceneObject("Volumes").add<AudioManager>();
        runFrames();
        Assert.Equal(-20, AudioManager.MusicMasterVolume);

        Assert.True(PersistenceManager.deleteAll());
        // The callback also runs for the first deletion, when this test hasn't saved anything yet.
        Assert.Equal("deleted deleted", takeEvents());
        // The running manager goes back to its default at once, without a restart.
        Assert.Equal(0, AudioManager.MusicMasterVolume);
        Assert.Null(PersistenceManager.loadMissionData(3));
        GameLoop.reset();
        Assert.False(DisplaySettings.Current.HasInterference);
        // The one file left holds the display settings, which the reset above has just read back.
        // GetFiles doesn't look into the folders of the missions.
        Assert.Single(Directory.GetFiles(folder));
    }

    /// <summary>Players have such files: neither name nor form may ever change.</summary>
    [Fact]
    public void recordsKeepTheirForm()
    {
        PersistenceManager.save(new PurchasesForSerialisation { UnitWeaponUpgrades = [new(100)] });
        var discovered = new DiscoveredEnemyUnits();
        discovered.addDiscoveredEntry(11);
        PersistenceManager.save(discovered);
        PersistenceManager.save(new MainMenuData());
        PersistenceManager.save(new RemoteConfigData());
        PersistenceManager.save(new TutorialProgressionData());
        // Empty lists are written out as well, and the order of the fields is part of the
        // comparison.
        Assert.Equal("""{"unitWeaponUpgrades":[{"id":100}],"unitCostUpgrades":[],"unitUnlocks":[],"abilityUnlocks":[],"abilityRechargeUpgrades":[],"abilityLengthUpgrades":[],"unitSpeedUpgrades":[],"abilityReuseUpgrades":[]}""",
            read("pu.dat"));
        Assert.Equal("""{"discoveredEntryIds":[11]}""", read("deu.dat"));
        Assert.Equal("""{"maxUnlockedMissionId":1}""", read("msd.dat"));
        Assert.Equal("""{"lastRetrievedAppUrl":null}""", read("rem.dat"));
        // Only the first two fields are compared; what follows them isn't checked here.
        Assert.StartsWith("""{"isMainMenuTutorialComplete":false,"isPlutoTutorialComplete":false,""", read("tpr.dat"));
        Assert.True(PersistenceManager.load<DiscoveredEnemyUnits>()!.isDiscovered(11));

        string read(string name) => decode(File.ReadAllText(Path.Combine(folder, name)));
    }

    private static void win(MissionMode mode)
    {
        // Starting from the stored record keeps the modes won earlier; a new MissionData would
        // drop them.
        var record = SceneManager.getMissionData(3);
        record.setMissionCompleted(mode);
        PersistenceManager.save(3, record);
    }

    private static byte[] encode(string json) => Encoding.ASCII.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(json)));

    /// <summary>
    /// Throws if the text isn't Base64, so a record saved as plain JSON would fail the tests that
    /// read it.
    /// </summary>
    private static string decode(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));
}
