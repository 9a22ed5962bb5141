using System.Security.Cryptography;
using System.Text;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Studio.Packing;

/// <summary>
/// Bakes once more, with more pixels, what players look at closely: the frames that the films of the database show, and no others.
/// </summary>
public static class CloseUps
{
    private const float Enlargement = 2.5f;

    /// <summary>The names of all sprites in films.</summary>
    private static readonly Lazy<HashSet<string>> filmed = new(watchFilms);

    public static string file(ArtSet set) => Path.Combine(Project.Assets, set.Folder, SpriteAtlas.CloseUpFolder, set.Name + ".atlas");

    /// <summary>Returns whether there was anything to do.</summary>
    public static bool bake(ArtSet set, bool evenIfCurrent)
    {
        var source = Path.Combine(Project.Assets, set.Folder, set.Name + ".atlas");
        var (sprites, frames) = findFrames(set, SpriteAtlas.open(source));
        if (sprites.Count == 0) return false;
        var choice = FormattableString.Invariant($"{Enlargement} {string.Join(' ', sprites)}");
        var fingerprint = SHA256.HashData([.. File.ReadAllBytes(source), .. Encoding.UTF8.GetBytes(choice)]);
        if (!evenIfCurrent && AtlasWriter.isCurrent(file(set), fingerprint)) return false;

        var baked = SetBaker.bake(frames, set.PixelsPerUnit * Enlargement, 3);
        var writer = new AtlasWriter(set);
        for (var i = 0; i < baked.Length; i++) writer.add(new() { Name = sprites[i], Facings = 1 }, [baked[i]]);
        var folder = Path.GetDirectoryName(file(set))!;
        Directory.CreateDirectory(folder);
        writer.write(folder, fingerprint);
        return true;
    }

    /// <summary>Each filmed sprite of the set, and a frame that it was baked from.</summary>
    private static (List<string> Sprites, List<(Clip Clip, int Facing, int Number)> Frames) findFrames(ArtSet set, SpriteAtlas atlas)
    {
        var sprites = new List<string>();
        var frames = new List<(Clip, int, int)>();
        foreach (var clip in set.Clips)
            for (var i = 0; i < clip.Facings * clip.Frames && clip.Build is not null; i++)
            {
                var (facing, number) = (i / clip.Frames, i % clip.Frames);
                var sprite = atlas.sheet(clip.Name)[facing, number].Name;
                if (!filmed.Value.Contains(sprite) || sprites.Contains(sprite)) continue;
                sprites.Add(sprite);
                frames.Add((clip, facing, number));
            }

        return (sprites, frames);
    }

    private static HashSet<string> watchFilms()
    {
        // Films open the art that the build has copied beside the program, which may be older.
        foreach (var atlas in Directory.GetFiles(Path.Combine(Project.Assets, "art"), "*.atlas"))
            File.Copy(atlas, Path.Combine(AppContext.BaseDirectory, "assets/art", Path.GetFileName(atlas)), overwrite: true);

        // Units give their entries a film when their values are first read.
        List<TacticalDatabaseInfo> units = [.. Enemies.All.Select(kind => kind.Values.Entry),
            .. Towers.All.SelectMany(family => family.Levels).Select(level => level.Values.Entry)];
        var sprites = new HashSet<string>();
        foreach (var film in units.Concat(TacticalDatabase.All).Select(entry => entry.Film?.Invoke()).OfType<UnitFilm>().Distinct())
        {
            if (film.Ground is { } ground) sprites.Add(ground.Name);
            for (var time = 0f; time < film.Duration; time += 0.001f) sprites.Add(film.at(time).Name);
        }

        return sprites;
    }
}
