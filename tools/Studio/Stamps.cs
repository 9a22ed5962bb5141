using System.Security.Cryptography;

namespace Redoubt.Studio;

/// <summary>Remembers what pictures were made from, so that only those are made again whose origin has changed.</summary>
public static class Stamps
{
    private static readonly string file = Path.Combine(Project.Root, "tools/Studio/stamps.txt");

    /// <summary>Makes the asset if it is missing or was made from something else.</summary>
    public static void update(string asset, byte[] origin, Action<string> make)
    {
        var stamps = File.Exists(file) ? File.ReadLines(file).Select(line => line.Split(' ')).ToDictionary(line => line[0], line => line[1]) : [];
        var (stamp, path) = (Convert.ToHexString(SHA256.HashData(origin)), Path.Combine(Project.Assets, asset));
        if (File.Exists(path) && stamps.GetValueOrDefault(asset) == stamp) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        make(path);
        stamps[asset] = stamp;
        File.WriteAllLines(file, stamps.Select(known => $"{known.Key} {known.Value}").Order(StringComparer.Ordinal));
        Progress.print($"{asset}: {new FileInfo(path).Length / 1024} KB");
    }
}
