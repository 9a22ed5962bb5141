using Redoubt.Studio.Rendering;
using SkiaSharp;

namespace Redoubt.Studio.Planets;

/// <summary>The worlds of the menus and loading screens.</summary>
public static class PlanetCommand
{
    private const int Quality = 90;

    private static readonly PlanetLook ochre = new(3, "#3D332E", "#8A6248", "#C7AA8A", "#20262B", "#7FD0E6");

    private static readonly PlanetPicture[] pictures =
    [
        new("space", 1920, 1080, null, default, 0, HasSky: true),
        new("ochre", 1000, 1000, ochre, new(500, 500), 424, HasSky: false),
        new("ochre-horizon", 1920, 1080, ochre, new(1180, 1500), 1180, HasSky: true),
    ];

    public static int run(string[] names)
    {
        if (names.FirstOrDefault(name => !pictures.Any(picture => picture.Name == name)) is { } unknown)
        {
            Console.Error.WriteLine($"No world is named {unknown}. There are: {string.Join(", ", pictures.Select(picture => picture.Name))}");
            return 1;
        }

        foreach (var picture in pictures)
        {
            if (names.Length > 0 && !names.Contains(picture.Name)) continue;
            var path = Path.Combine(Project.Assets, "planets", picture.Name + ".webp");
            save(picture.render(), path);
            Console.WriteLine($"{picture.Name}: {new FileInfo(path).Length / 1024} kB");
        }

        return 0;
    }

    private static void save(FloatImage image, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(info, image.toBytes());
        using var data = picture.Encode(SKEncodedImageFormat.Webp, Quality);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
