/*
 * Loads pictures and atlases from files that are missing or hold nonsense, and checks that the
 * caller still gets something usable. Each test makes a path with fileWith, loads and uses the
 * result, and only then counts the errors, so one that came late or twice would be noticed.
 */
namespace Redoubt.Engine.Tests.Drawing;

/// <summary>A file that is missing or broken gives one error that names it, and something to show in its place.</summary>
public sealed class BadFileTests : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("redoubt-bad-files").FullName;

    [Theory]
    [InlineData(null)]
    [InlineData("This is no picture.")]
    public void picture(string? content)
    {
        var path = fileWith("Broken.webp", content);
        var picture = Picture.fromFile(path);
        // The size of the substitute is left open, but its bytes must fit it, four to a pixel.
        Assert.Equal(picture.Width * picture.Height * 4, picture.pixels().Length);
        expectOneError(path);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("This is no picture.")]
    public void pictureOfAnAtlas(string? content)
    {
        var path = fileWith("Broken.0.webp", content);
        // Here the caller gives the size, so the substitute has to keep it: 800 bytes.
        Assert.Equal(20 * 10 * 4, Picture.fromBakedFile(path, 20, 10).pixels().Length);
        expectOneError(path);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("This is no atlas.")]
    [InlineData("RSA1\u0001\u0000\u0005")]
    public void atlas(string? content)
    {
        var path = fileWith("Broken.atlas", content);
        var atlas = SpriteAtlas.open(path);
        Assert.NotNull(atlas.sprite("Turret"));
        // Names and cells that no file ever supplied must still give something, without a further
        // error.
        Assert.NotNull(atlas.sheet("Walk")[15, 11]);
        expectOneError(path);
    }

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// With null no file is written, and the path points to nothing.
    /// </summary>
    private string fileWith(string name, string? content)
    {
        var path = Path.Combine(folder, name);
        if (content is not null) File.WriteAllText(path, content);
        return path;
    }

    /// <summary>
    /// Logged takes messages of every level, so a mere warning beside the error would fail too.
    /// </summary>
    private void expectOneError(string path) => Assert.Contains(path, Assert.Single(Logged));
}
