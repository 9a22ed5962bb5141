/*
 * Compares the lists of levels, enemies and towers with the fields that define them, and checks
 * that levels and pictures of grounds hold together. xUnit builds the class anew for each test
 * case, so the constructor defines the content before each. Faults that the content only reports,
 * rather than throws, are found through Logged.
 */
using System.Reflection;
using Redoubt.Content;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The lists that menus, scenes and the studio go by.</summary>
public sealed class CatalogueTests : EngineTest
{
    public CatalogueTests() => GameContent.define();

    [Fact]
    public void whatIsDefinedIsAlsoListed()
    {
        Assert.Equal(definedIn<Level>(typeof(Levels)), Levels.All.ToHashSet());
        Assert.Equal(definedIn<EnemyKind>(typeof(Enemies)), Enemies.All.ToHashSet());
        Assert.Equal(definedIn<TowerFamily>(typeof(Towers)), Towers.All.ToHashSet());
    }

    [Fact]
    public void levelsAreWhole()
    {
        foreach (var level in Levels.All)
        {
            // Garrison sites are indices into TowerSites, so the last valid one is Length - 1.
            Assert.All(level.Garrison().SelectMany(garrison => garrison.Sites), site => Assert.InRange(site, 0, level.Ground.TowerSites.Length - 1));
            if (!level.IsFinished) continue;
            // Each tells in the log when its file is missing.
            _ = (level.GroundPictures, level.Map, level.PlanetPicture, level.PlanetSurface, level.Outlook);
        }

        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData("{ \"Pictures\": [ { \"X\": 1")]
    [InlineData("{}")]
    [InlineData("null")]
    public void aDamagedGroundIsLikeAMissingOne(string text)
    {
        var path = Path.Combine(Directory.CreateTempSubdirectory("redoubt-").FullName, "ground");
        File.WriteAllText(path + ".json", text);
        // The path goes in without its ending, while the damaged file lies at the same path with
        // .json.
        Assert.Null(GroundPictures.open(path));
        Assert.Contains("can't be read", Assert.Single(Logged));
        Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
    }

    [Fact]
    public void aCutOffPictureOfAGroundIsNoticed()
    {
        var picture = new FileInfo(Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "assets", "grounds"), "*.webp").First());
        Assert.True(GroundPictures.isWhole(picture));
        var copy = new FileInfo(Path.GetTempFileName());
        // One byte less at the end is enough to count as cut off.
        File.WriteAllBytes(copy.FullName, File.ReadAllBytes(picture.FullName)[..^1]);
        // FileInfo keeps the length and existence it has once read, so each change on disk needs a
        // Refresh before isWhole looks.
        copy.Refresh();
        Assert.False(GroundPictures.isWhole(copy));
        copy.Delete();
        copy.Refresh();
        Assert.False(GroundPictures.isWhole(copy));
    }

    /// <summary>
    /// Values of other types and nulls drop out through OfType. The result is a set, so neither
    /// order nor a double entry in a list matters.
    /// </summary>
    private static HashSet<T> definedIn<T>(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null)).OfType<T>()];
}
